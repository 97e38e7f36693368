using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;

namespace OrvikClient.Gifts;

/// <summary>A prize waits.</summary>
public sealed class AdsPrizeController : MapIcon
{
    private readonly Node icon;

    public override Node? Waiting => icon;

    public override void UpdateView() => IsShown = !TutorialManager.TutorialActive && Client.S.Profile.IsAdsPrizeAvailable();

    public void OnAdsPrizeIconClick() => WindowManager.S.PushWindowOnce<AdsPrizeWindow>();
}
