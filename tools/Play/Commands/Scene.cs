namespace Play.Commands;

internal sealed class Scene : IPlayCommand
{
    public string Usage => "scene NAME";

    public string Help => "begins anew with this scene";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("NAME");
        return game => game.Change(x => x with { Scene = name });
    }
}
