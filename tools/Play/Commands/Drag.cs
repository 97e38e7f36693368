namespace Play.Commands;

internal sealed class Drag : IPlayCommand
{
    public string Usage => "drag X1 Y1 X2 Y2 SECONDS";

    public string Help => "moves the pressed mouse from one point to another";

    public Action<PlayedGame> Read(Words words)
    {
        Vector2 from = words.Point("X1", "Y1"), to = words.Point("X2", "Y2");
        float seconds = words.Amount("SECONDS");
        return game => game.Drag(game.FromPicture(from), game.FromPicture(to), seconds);
    }
}
