namespace Play.Commands;

internal sealed class Tap : IPlayCommand
{
    public string Usage => "tap X Y";

    public string Help => "clicks on a point of the picture, counted from its upper left corner";

    public Action<PlayedGame> Read(Words words)
    {
        var point = words.Point("X", "Y");
        return game => game.Tap(game.FromPicture(point));
    }
}
