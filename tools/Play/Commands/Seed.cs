namespace Play.Commands;

internal sealed class Seed : IPlayCommand
{
    public string Usage => "seed N";

    public string Help => "begins anew with this luck";

    public Action<PlayedGame> Read(Words words)
    {
        int seed = words.Whole("N");
        return game => game.Change(x => x with { Seed = seed });
    }
}
