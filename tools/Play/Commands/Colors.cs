using OrvikClient.Map;

namespace Play.Commands;

internal sealed class Colors : IPlayCommand
{
    public string Usage => "colors NAME";

    public string Help => "paints the map: Auto, ForceDay, ForceNight";

    public Action<PlayedGame> Read(Words words)
    {
        var mode = Enum.Parse<Map3D.ColorModeType>(words.Text("NAME"));
        return game =>
        {
            game.WaitForGame();
            (Map3D.S ?? throw new ScriptException("the map is not there")).ColorMode = mode;
        };
    }
}
