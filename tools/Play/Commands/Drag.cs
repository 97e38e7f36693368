namespace Play.Commands;

internal sealed class Drag : IPlayCommand
{
    public string Usage => "drag X1 Y1 X2 Y2 SECONDS";

    public string Help => "moves the pressed mouse from one point to another";

    public Action<PlayedGame> Read(Words words)
    {
        Vector2 from = words.Point("X1", "Y1"), to = words.Point("X2", "Y2");
        float seconds = words.Amount("SECONDS");
        return game =>
        {
            var input = game.Engine.Input;
            input.ReportMouse(game.FromPicture(from));
            input.ReportButton(0, true);
            game.Frame();
            int frames = Math.Max(1, (int)(seconds / PlayedGame.FrameSeconds));
            for (int i = 1; i <= frames; i++)
            {
                input.ReportMouse(game.FromPicture(Vector2.Lerp(from, to, i / (float)frames)));
                game.Frame();
            }

            input.ReportButton(0, false);
            game.Frame();
        };
    }
}
