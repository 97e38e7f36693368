namespace Play.Commands;

internal sealed class Build : IPlayCommand
{
    private enum Kind
    {
        Public,
        Developer,
    }

    public string Usage => "build KIND";

    public string Help => "starts again as the Public build, or as the Developer build, which has a test store and cheats";

    public Action<PlayedGame> Read(Words words)
    {
        var kind = words.Choice<Kind>("KIND");
        return game => game.Build(kind == Kind.Developer);
    }
}
