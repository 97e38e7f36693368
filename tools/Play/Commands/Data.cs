namespace Play.Commands;

internal sealed class Data : IPlayCommand
{
    public string Usage => "data DIR";

    public string Help => "plays with the player's files in this folder";

    public Action<PlayedGame> Read(Words words)
    {
        string folder = Path.GetFullPath(words.Text("DIR"));
        return game => game.Change(x => x with { DataFolder = folder });
    }
}
