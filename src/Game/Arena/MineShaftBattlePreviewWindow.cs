using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>Who holds a mine shaft and what it yields, before the battle for it.</summary>
public sealed class MineShaftBattlePreviewWindow : PopupWindow, ILeadsToBattle
{
    private const int ShownOthers = 3;

    private readonly UIHeader header;
    private readonly Text lbRewardsPeriodInfo;
    private readonly Image miningRewardIcon;
    private readonly Text lbMiningRewardAmount;
    private readonly RectNode otherRewards;
    private readonly Image otherRewardPrefab;
    private readonly BattleTeamView defendingTeamView;

    public void OnContinueClick()
    {
        var args = NeededArgs<WindowArgs>();
        ClosePopupWindow();
        TeamEditingWindow.Open(
            args.BattleDesc, TeamEditingWindow.WindowType.BossBattle, () => WindowManager.S.PushWindowOnce<MineShaftBattlePreviewWindow>(args));
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        header.SetView(UIHeader.HeaderViewType.Simple, withElements: true);
        var args = NeededArgs<WindowArgs>();
        lbRewardsPeriodInfo.Value = Localizer.Get(LocKeys.mineShaftMiningPeriodInfo, LocTag.Time.To(args.Data.FormatPeriod(LocKeys.minutesShort, LocKeys.hoursShort)));
        var reward = args.Data.GetReward();
        miningRewardIcon.Owner.SetActive(reward != null);
        miningRewardIcon.Src = reward == null ? null : GlobalSettings.S.FindParameters(reward.Type)?.defaultIcon;
        lbMiningRewardAmount.Value = reward == null ? "" : $"+{args.Data.GetPeriodAmount()}";
        otherRewards.DestroyAllChildren();
        foreach (var other in args.Data.Rewards.FindRarest(ShownOthers + 1).Where(x => x.Type != reward?.Type).Take(ShownOthers))
        {
            var icon = otherRewardPrefab.Instantiate(otherRewards);
            icon.Src = GlobalSettings.S.FindParameters(other.Type)?.defaultIcon;
            icon.Owner.SetActive(true);
        }

        defendingTeamView.Init(args.BattleDesc.EnemyCreatures ?? [], canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        Owner.RecursiveUpdateLayout();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>Against the defenders.</summary>
        public required BattleDesc BattleDesc { get; init; }

        public required MineShaftData Data { get; init; }
    }
}
