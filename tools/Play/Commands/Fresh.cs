namespace Play.Commands;

internal sealed class Fresh : IPlayCommand
{
    public string Usage => "fresh";

    public string Help => "begins as a player who has never played";

    public Action<PlayedGame> Read(Words words) => static game => game.Forget();
}
