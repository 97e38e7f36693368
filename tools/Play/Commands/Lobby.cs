namespace Play.Commands;

internal sealed class Lobby : IPlayCommand
{
    public string Usage => "lobby [NAMES]";

    public string Help => "starts a lobby where these others play too, or joins the one at an address";

    public Action<PlayedGame> Read(Words words)
    {
        var names = new List<string>();
        while (!words.AreOver)
            names.Add(words.Text("NAMES"));
        return game =>
        {
            game.WaitForGame();
            if (names is [var address] && address.StartsWith("http", StringComparison.Ordinal))
                game.Join(address);
            else
                game.StartLobby(names);
        };
    }
}
