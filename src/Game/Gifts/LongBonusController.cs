using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Gifts;

/// <summary>Help with the next catches is on offer, or works already.</summary>
public sealed class LongBonusController : MapIcon
{
    private readonly SceneObject pDisabled;
    private readonly SceneObject pEnabled;
    private readonly SceneObject increasedCatchingTimeIcon;
    private readonly SceneObject doubleCatchingRewardIcon;
    private readonly Text lbCounter;

    public override void UpdateView()
    {
        var bonus = LongBonusInfoExtensions.Find(out bool isRunning);
        IsShown = bonus != null;
        if (bonus == null)
            return;
        pDisabled.SetActive(!isRunning);
        pEnabled.SetActive(isRunning);
        if (!isRunning)
            return;
        increasedCatchingTimeIcon.SetActive(bonus.LongBonusType == LongBonusType.IncreasedCatchingTime);
        doubleCatchingRewardIcon.SetActive(bonus.LongBonusType == LongBonusType.DoubleCatchingReward);
        lbCounter.Value = bonus.FormatLeft();
    }

    /// <summary>An offer that goes can't be taken any more.</summary>
    public void OnIconClick()
    {
        if (IsShown)
            WindowManager.S.PushWindowOnce<LongBonusWindow>();
    }
}
