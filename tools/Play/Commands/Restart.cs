namespace Play.Commands;

internal sealed class Restart : IPlayCommand
{
    public string Usage => "restart";

    public string Help => "ends the game and starts it again with the same files";

    public Action<PlayedGame> Read(Words words) => static game => game.End();
}
