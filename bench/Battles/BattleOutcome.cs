using OrvikClient.Battle;

namespace Bench.Battles;

/// <param name="Winner">None when it took too long.</param>
internal sealed record BattleOutcome(BattleSide? Winner, float Seconds)
{
    public bool IsWon => Winner == BattleSide.LocalPlayer;
}
