namespace Play.Commands;

internal sealed class NoLobby : IPlayCommand
{
    public string Usage => "no lobby";

    public string Help => "ends the script's lobby; another 'lobby' brings it back as it was";

    public Action<PlayedGame> Read(Words words) => static game => game.StopLobby();
}
