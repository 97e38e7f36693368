namespace Play.Commands;

internal sealed class Wheel : IPlayCommand
{
    public string Usage => "wheel N";

    public string Help => "turns the wheel by notches, away from the player when positive";

    public Action<PlayedGame> Read(Words words)
    {
        float notches = words.Number("N");
        return game =>
        {
            game.Engine.Input.ReportWheel(notches);
            game.Frame();
        };
    }
}
