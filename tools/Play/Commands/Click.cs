namespace Play.Commands;

internal sealed class Click : IPlayCommand
{
    public string Usage => "click NAME";

    public string Help => "clicks on the middle of an object";

    public Action<PlayedGame> Read(Words words)
    {
        string name = words.Text("NAME");
        return game => game.Tap(Sight.Get(game.Engine, name).Place);
    }
}
