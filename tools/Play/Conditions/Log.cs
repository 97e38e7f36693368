namespace Play.Conditions;

internal sealed class Log : ICondition
{
    private const int Shown = 5;

    public string Usage => "log \"...\"";

    public string Help => "a line of the game's log has had these words";

    public Func<PlayedGame, Answer> Read(Words words)
    {
        string wanted = words.Text("the words");
        return game => new Answer(
            game.Log.Any(x => x.Contains(wanted, StringComparison.Ordinal)),
            $"the log of {game.Log.Count} lines ends with\n{string.Join('\n', game.Log.TakeLast(Shown))}");
    }
}
