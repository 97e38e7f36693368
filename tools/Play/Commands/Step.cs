namespace Play.Commands;

internal sealed class Step : IPlayCommand
{
    public string Usage => "step SECONDS";

    public string Help => "lets the game run, as fast as it can";

    public Action<PlayedGame> Read(Words words)
    {
        float seconds = words.Amount("SECONDS");
        return game => game.Pass(seconds);
    }
}
