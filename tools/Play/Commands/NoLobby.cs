namespace Play.Commands;

internal sealed class NoLobby : IPlayCommand
{
    public string Usage => "no lobby";

    public string Help => "cuts the line to the lobby";

    public Action<PlayedGame> Read(Words words) => static game => game.Lobby.Disconnect();
}
