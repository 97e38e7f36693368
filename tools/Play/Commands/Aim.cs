namespace Play.Commands;

internal sealed class Aim : IPlayCommand
{
    public string Usage => "aim SECONDS [CONDITION]";

    public string Help => "catches as an ordinary player does, until the catch is decided or the condition holds";

    public Action<PlayedGame> Read(Words words)
    {
        float seconds = words.Amount("SECONDS");
        var end = words.AreOver ? null : words.Condition();
        return game => new Hand(game).Play(seconds, end == null ? null : () => end(game).Holds);
    }
}
