using OrvikClient.Helpers;
using OrvikClient.Logic;

namespace OrvikClient.Battle;

/// <summary>Runs a battle in its scene.</summary>
public sealed class BattleManager : Singleton<BattleManager>
{
    /// <summary>Tells the rules how a battle ended, and shows it.</summary>
    /// <param name="isGameStart">The battle was interrupted when the game ended.</param>
    public static Task ProcessResultAsync(BattleDesc desc, bool isWin, bool forfeitRewardAutomatically, bool isGameStart, CancellationToken ct) =>
        Task.CompletedTask;

    public void Play(BattleDesc desc)
    {
    }
}
