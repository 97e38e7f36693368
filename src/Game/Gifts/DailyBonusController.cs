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

    public override void UpdateView() => IsShown = !TutorialManager.TutorialActive
        && ClientProfile.S.Progress.Level >= StaticData.S.Settings.MinLevelForDailyBonus
        && Client.S.Profile.IsDailyBonusAvailable();

    public void OnDailyBonusIconClick() => WindowManager.S.PushWindowOnce<DailyBonusWindow>();
}
