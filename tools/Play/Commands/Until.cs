namespace Play.Commands;

internal sealed class Until : IPlayCommand
{
    public string Usage => "until CONDITION SECONDS";

    public string Help => "lets the game run until this holds, and fails when it takes longer";

    public Action<PlayedGame> Read(Words words)
    {
        var condition = words.Condition();
        float seconds = words.Amount("SECONDS");
        return game =>
        {
            if (!game.Until(() => condition(game).Holds, seconds))
                throw new ScriptException($"after {seconds} seconds {condition(game).Found}");
        };
    }
}
