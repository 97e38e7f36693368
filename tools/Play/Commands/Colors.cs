using OrvikClient.Map;

namespace Play.Commands;

internal sealed class Colors : IPlayCommand
{
    public string Usage => "colors NAME";

    public string Help => "paints the map: Auto, ForceDay, ForceNight";

    public Action<PlayedGame> Read(Words words)
    {
        var mode = words.Choice<Map3D.ColorModeType>("NAME");
        return game =>
        {
            game.WaitForGame();
            MapThings.Town.ColorMode = mode;
        };
    }
}
