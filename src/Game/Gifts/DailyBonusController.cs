using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>The gift of the day waits.</summary>
public sealed class DailyBonusController : MapIcon
{
    private readonly Node iconReady;

    public override Node? Waiting => iconReady;

    /// <summary>The player may take today's gift.</summary>
    public static bool IsGiftReady => !TutorialManager.TutorialActive
        && ClientProfile.S.Progress.Level >= StaticData.S.Settings.MinLevelForDailyBonus
        && Client.S.Profile.IsDailyBonusAvailable();

    public override void UpdateView() => IsShown = IsGiftReady;

    public void OnDailyBonusIconClick() => WindowManager.S.PushWindowOnce<DailyBonusWindow>();
}
