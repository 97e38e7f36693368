namespace Play.Commands;

internal sealed class Click : IPlayCommand
{
    public string Usage => "click NAME";

    public string Help => "clicks on the middle of an object";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("NAME");
        return game =>
        {
            var (clicked, place) = Sight.Get(game.Engine, name);
            if (Sight.CoverOf(clicked, place) is { } cover)
                throw new ScriptException($"{cover.FullPath} lies over {clicked.FullPath}");
            game.Tap(place);
        };
    }
}
