namespace Play.Commands;

internal sealed class Size : IPlayCommand
{
    public string Usage => "size W H";

    public string Help => "gives the picture this many pixels";

    public Action<PlayedGame> Read(Words words)
    {
        int width = words.Whole("W"), height = words.Whole("H");
        return game => game.Resize(width, height);
    }
}
