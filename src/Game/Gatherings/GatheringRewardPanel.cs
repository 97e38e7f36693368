using System.Globalization;
using OrvikClient.Data;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>What a stage gives.</summary>
public sealed class GatheringRewardPanel : Component
{
    private readonly Text lbStage;
    private readonly Image imgReward1;
    private readonly Text lbReward1Text;
    private readonly Image imgReward2;
    private readonly Text lbCount;

    [NotCopied]
    private RewardData? main;

    [NotCopied]
    private RewardData? additional;

    /// <param name="data">The event.</param>
    /// <param name="stage">Its current stage.</param>
    /// <param name="stageIndex">From 0 on.</param>
    public void SetState(GatheringEventData data, GatheringEventSlotData stage, int stageIndex)
    {
        var rewards = stage.Rewards?.ItemsList ?? [];
        main = Array.Find(rewards, x => x.Type == stage.MainRewardType);
        additional = Array.Find(rewards, x => x.Type == stage.AddRewardType);
        imgReward2.Src = data.IsItemReward ? GetIcon(main) : GlobalSettings.S.Events[data]?.rewardIcon2;
        lbCount.Value = data.IsItemReward
            ? main == null ? "" : $"x{Server.S.Logic.DetermineCount(main).min}"
            : Write(LocKeys.GatheringRewardWindowProbability, $"{main?.Probability}");
        imgReward1.Src = GetIcon(additional);
        lbReward1Text.Value = additional == null ? "" : $"{Server.S.Logic.DetermineCount(additional).max}";
        lbStage.Value = data.IsCooperativeEvent
            ? Localizer.Get(LocKeys.GatheringRewardWindowCooperativeEventRewards)
            : Write(LocKeys.GatheringRewardWindowStage, FormatUtils.ArabicToRoman(stageIndex + 1));
    }

    public void OnMainItemClick() => Describe(main);

    public void OnAdditionalItemClick() => Describe(additional);

    private static string? GetIcon(RewardData? reward) => reward == null ? null : UIGlobals.S.GetIcon(reward.Type, reward.DataRef);

    private static void Describe(RewardData? reward)
    {
        if (reward != null)
            UIGlobals.S.ShowInfo(reward.Type, reward.DataRef);
    }

    private static string Write(LocKey text, string value) => string.Format(CultureInfo.InvariantCulture, Localizer.Get(text), value);
}
