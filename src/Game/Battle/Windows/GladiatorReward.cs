using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>
/// What a row of victories among gladiators is worth, until the player takes it, pays for it after a defeat or gives it up. Should the game end
/// before he has chosen, the next start does it for him.
/// </summary>
public static class GladiatorReward
{
    /// <summary>Ends the row. True once the points are the player's; a second call for the same ones is refused.</summary>
    /// <param name="isPaid">After a defeat they have their price.</param>
    public static async Task<bool> ClaimAsync(bool isPaid)
    {
        if (!await Client.S.Profile.ClaimGladiatorArenaReward(isPaid))
            return false;
        Settle();
        return true;
    }

    public static async Task GiveUpAsync()
    {
        await Client.S.Profile.ForfeitGladiatorArenaReward();
        Settle();
    }

    /// <summary>Takes the points and shows them.</summary>
    public static async Task ClaimAndShowAsync(string title, string confirm)
    {
        int points = Client.S.Profile.GetCurrentGladiatorArenaRewardData()?.GladiatorPoints ?? 0;
        if (!await ClaimAsync(isPaid: false) || points <= 0)
            return;
        await WindowManager.S.PushModalWindowAsync<GladiatorArenaRewardWindow>(
            new GladiatorArenaRewardWindow.WindowArgs { TitleText = title, ConfirmText = confirm, GladiatorPoints = points });
    }

    /// <summary>At the start: what was left open when the game ended.</summary>
    public static async Task SettleAsync()
    {
        if (ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value)
            await GiveUpAsync();
        else if (ClientSettings.GladiatorArenaNeedToProcessVictory.Value && Client.S.Profile.GetSequentialGladiatorArenaVictories() > 0)
            await ClaimAndShowAsync(Localizer.Get(LocKeys.battleWinTitle), Localizer.Get(LocKeys.ui_btContinue));
        Settle();
    }

    private static void Settle()
    {
        ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value = false;
        ClientSettings.GladiatorArenaNeedToProcessVictory.Value = false;
    }
}
