namespace Play.Commands;

internal sealed class NoLobby : IPlayCommand
{
    public string Usage => "no lobby";

    public string Help => "ends the script's lobby, and another 'lobby' brings it back as it was; without one, the player has no connection any more";

    public Action<PlayedGame> Read(Words words) => static game => game.StopLobby();
}
