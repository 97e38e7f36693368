using OrvikClient.Battle;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <content>A battle that was on when the game ended counts as lost; a victory whose reward was not claimed yet is not forgotten.</content>
public sealed partial class EntryPoint
{
    private static async Task EndInterruptedBattleAsync()
    {
        bool givesUpReward = ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value;
        if (ClientSettings.ActiveBattle.Value is not { } battle)
        {
            await ClaimVictoryAsync();
            return;
        }

        // Should the game end again meanwhile, the reward is lost the second time.
        bool isGladiators = battle.BattleType == BattleType.GladiatorArena;
        if (isGladiators)
            ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value = true;
        else
            ClientSettings.ActiveBattle.Value = null;
        await BattleManager.ProcessResultAsync(battle, isWin: false, givesUpReward, isGameStart: true, CancellationToken.None);
        if (!isGladiators)
            return;
        ClientSettings.ActiveBattle.Value = null;
        ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value = false;
    }

    private static async Task ClaimVictoryAsync()
    {
        if (!ClientSettings.GladiatorArenaNeedToProcessVictory.Value)
            return;
        var profile = Client.S.Profile;
        if (profile.GetSequentialGladiatorArenaVictories() > 0)
        {
            var reward = profile.GetCurrentGladiatorArenaRewardData();
            profile.ClaimGladiatorArenaReward(payForSavingRewards: false).RunInParrallel(configureAwait: true);
            if (reward is { GladiatorPoints: > 0 })
            {
                await WindowManager.S.PushModalWindowAsync<GladiatorArenaRewardWindow>(new GladiatorArenaRewardWindow.WindowArgs
                {
                    TitleText = Localizer.Get(LocKeys.battleWinTitle),
                    ConfirmText = Localizer.Get(LocKeys.ui_btContinue),
                    GladiatorPoints = reward.GladiatorPoints,
                });
            }
        }

        ClientSettings.GladiatorArenaNeedToProcessVictory.Value = false;
    }
}
