namespace Play.Commands;

internal sealed class Lobby : IPlayCommand
{
    public string Usage => "lobby [NAMES]";

    public string Help => "connects the player to a lobby where he finds these opponents, or nobody";

    public Action<PlayedGame> Read(Words words)
    {
        var names = new List<string>();
        while (!words.AreOver)
            names.Add(words.Text("NAMES"));
        return game =>
        {
            game.WaitForGame();
            game.Lobby.Connect([.. names]);
        };
    }
}
