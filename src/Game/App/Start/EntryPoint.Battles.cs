using OrvikClient.Battle;

namespace OrvikClient.App;

/// <content>A battle that was on when the game ended counts as lost; a victory whose reward was not claimed yet is not forgotten.</content>
public sealed partial class EntryPoint
{
    private static async Task EndInterruptedBattleAsync()
    {
        if (ClientSettings.ActiveBattle.Value is not { } battle)
        {
            await GladiatorReward.SettleAsync();
            return;
        }

        // Should the game end again meanwhile, this battle doesn't count a second time.
        BattleManager.SettleStored(battle, isWin: false);
        await BattleManager.ProcessResultAsync(battle, isWin: false, isGameStart: true);
    }
}
