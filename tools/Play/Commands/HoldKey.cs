namespace Play.Commands;

internal sealed class HoldKey : IPlayCommand
{
    public string Usage => "key NAME SECONDS";

    public string Help => "holds a key";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("NAME");
        if (!Enum.TryParse<Key>(name, ignoreCase: true, out var key))
            throw new ScriptException($"there is no key '{name}'{Suggestion.For(name, Enum.GetNames<Key>())}");
        float seconds = words.Amount("SECONDS");
        return game => game.Press(key, seconds);
    }
}
