namespace Play.Commands;

internal sealed class Sleep : IPlayCommand
{
    public string Usage => "sleep HOURS";

    public string Help => "has the computer sleep and wake up: the date moves on, and the game goes on where it was";

    public Action<PlayedGame> Read(Words words)
    {
        var time = TimeSpan.FromHours(words.Amount("HOURS"));
        return game => game.Sleep(time);
    }
}
