namespace Play.Commands;

internal sealed class Click : IPlayCommand
{
    private const float LongestMove = 1;

    public string Usage => "click NAME";

    public string Help => "clicks on the middle of an object, which may have to arrive first";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("NAME");
        return game =>
        {
            var (clicked, place) = Sight.Get(game.Engine, name);
            bool hasRested = false;
            for (float waited = 0; !hasRested && waited < LongestMove; waited += PlayedGame.FrameSeconds)
            {
                var before = place;
                game.Pass(PlayedGame.FrameSeconds);
                (clicked, place) = Sight.Get(game.Engine, name);
                hasRested = Vector2.Distance(before, place) < 1;
            }

            if (Sight.CoverOf(clicked, place) is { } cover)
                throw new ScriptException($"{cover.FullPath} lies over {clicked.FullPath}");
            game.Tap(place);
        };
    }
}
