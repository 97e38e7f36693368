namespace Play.Commands;

internal sealed class Shot : IPlayCommand
{
    public string Usage => "shot FILE.png";

    public string Help => "saves the picture; without a window only the interface is on it";

    public Action<PlayedGame> Read(Words words)
    {
        string file = Path.GetFullPath(words.Text("FILE.png"));
        return game => game.Frame(file);
    }
}
