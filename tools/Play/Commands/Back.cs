namespace Play.Commands;

internal sealed class Back : IPlayCommand
{
    public string Usage => "back";

    public string Help => "presses the back key";

    public Action<PlayedGame> Read(Words words) => static game => game.Press(Key.Escape, 0);
}
