using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>One day of the circle: what it brings, and whether the player has taken it. On the last one VIPs get more.</summary>
public sealed class DailyBonusItem : Component
{
    private readonly SceneObject pCompleted;
    private readonly SceneObject pReady;
    private readonly SceneObject completedMark;
    private readonly Text lbDayNo;
    private readonly Text lbAmount;
    private readonly Image icon;

    /// <summary>Only the last day has the rest.</summary>
    private readonly SceneObject? pVIPReward;

    private readonly Text? lbVIPRewardAmount;
    private readonly Image? VIPIcon;
    private readonly SceneObject? vipMark;
    private readonly SceneObject? completedVIPMark;

    [NotCopied]
    private RewardInfo? reward;

    [NotCopied]
    private RewardInfo? rewardForVIPs;

    public enum DailyBonusState
    {
        Completed = 0,
        Ready = 1,
        Next = 2,
    }

    /// <param name="bonus">What the day brings.</param>
    /// <param name="dayNo">From 1 on.</param>
    /// <param name="state">Before today, today or after it.</param>
    /// <param name="isTaken">The player has been here today.</param>
    /// <param name="isVIP">He gets what is for VIPs too.</param>
    public void Init(DailyBonusItemData bonus, int dayNo, DailyBonusState state, bool isTaken, bool isVIP)
    {
        (reward, rewardForVIPs) = (bonus.Item!, bonus.VIPItem);
        pCompleted.SetActive(state == DailyBonusState.Completed);
        pReady.SetActive(state == DailyBonusState.Ready);
        lbDayNo.Value = Localizer.Get(LocKeys.dailyBonusDay, LocTag.Amount.To(dayNo));
        icon.Src = UIGlobals.S.GetIcon(reward.Type, reward.DataRef);
        lbAmount.Value = $"x{reward.Amount}";

        bool isTakenToday = isTaken && state == DailyBonusState.Ready, isTakenWithVIP = isTakenToday && isVIP && rewardForVIPs != null;
        completedMark.SetActive(isTakenToday && !isTakenWithVIP);
        completedVIPMark?.SetActive(isTakenWithVIP);
        vipMark?.SetActive(!isTakenWithVIP);
        pVIPReward?.SetActive(rewardForVIPs != null);
        VIPIcon?.Src = rewardForVIPs == null ? null : UIGlobals.S.GetIcon(rewardForVIPs.Type, rewardForVIPs.DataRef);
        lbVIPRewardAmount?.Value = $"x{rewardForVIPs?.Amount}";
    }

    public void OnItemClick() => Describe(reward);

    public void OnVIPItemClick() => Describe(rewardForVIPs);

    private static void Describe(RewardInfo? reward)
    {
        if (reward != null)
            UIGlobals.S.ShowInfo(reward.Type, reward.DataRef);
    }
}
