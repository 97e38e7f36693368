using OrvikClient.Battle;

namespace Play.Commands;

internal sealed class Fight : IPlayCommand
{
    private const float LongestWay = 15;

    public string Usage => "fight SECONDS [CONDITION]";

    public string Help => "fights as an ordinary player does, until the battle is decided or the condition holds";

    public Action<PlayedGame> Read(Words words)
    {
        float seconds = words.Amount("SECONDS");
        var end = words.AreOver ? null : words.Condition();
        return game =>
        {
            if (!game.Until(static () => BattleManager.S != null, LongestWay))
                throw new ScriptException("there is no battle");
            new FightHand(game).Play(seconds, end == null ? null : () => end(game).Holds);
        };
    }
}
