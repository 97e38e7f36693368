using System.Globalization;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>The prize for the player's place in a season that is over. The lobby gives it away, once.</summary>
public sealed class TournamentRewardWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly UIHeader header;
    private readonly Image icon;
    private readonly Text lbTakenPlace;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;

    [NotCopied]
    private readonly OneAtATime claiming = new();

    public bool IsEventBlocked => claiming.IsBusy;

    private LeaderboardTypes Type => NeededArgs<WindowArgs>().LeaderboardType;

    public void OnClaimRewardButtonClick() => claiming.RunAsync(ClaimLeaderboardRewardAsync).RunInParrallel(configureAwait: true);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        header.SetText(Localizer.Get(Type == LeaderboardTypes.GladiatorArena ? LocKeys.gladiatorArenaTitle : Type.GetTitle()));
        header.SetView(UIHeader.HeaderViewType.Simple, withElements: true);
        icon.Src = Type.GetScoreIcon();
        var prize = NeededArgs<WindowArgs>().RewardsData;
        lbTakenPlace.Value = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.tournamentRewardTakenPlace), prize.TakenPlace);
        UIGlobals.S.CreateRewards(itemsRoot, prize.RewardList, InstantiateItem, needAnimShowing: true);
    }

    private InventorySingleItemView InstantiateItem()
    {
        var item = itemPrefab.Instantiate(null);
        item.Owner.SetActive(true);
        item.SetCounterBgType(isBrightColor: true);
        return item;
    }

    private async Task ClaimLeaderboardRewardAsync()
    {
        var claim = await Client.S.Leaderboards.ClaimLeaderboardRewardsAsync(Type);
        bool isClaimed = claim.Result == RewardsClaimingResults.Success;
        if (!isClaimed)
        {
            Log.LogError($"Failed to claim {Type} leaderboard reward, error: {claim.Result?.ToString() ?? "can't send request"}");
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgFailedToClaimLeaderboardRewardText, LocKeys.ui_btClose);
        }

        TrackLeaderboardRewardsClaiming(Type, isClaimed, isClaimed ? $"{claim.Place}" : claim.Error ?? "");
        OnCloseClick();
    }

    private static void TrackLeaderboardRewardsClaiming(LeaderboardTypes type, bool success, string info)
    {
        var (claimed, failed) = type switch
        {
            LeaderboardTypes.Global => (MetricaKeys.globalClaimedLeaderboardReward, MetricaKeys.globalLeaderboardRewardClaimingError),
            LeaderboardTypes.Duelists => (MetricaKeys.duelistsClaimedLeaderboardReward, MetricaKeys.duelistsLeaderboardRewardClaimingError),
            _ => (MetricaKeys.gladiatorArenaClaimedLeaderboardReward, MetricaKeys.gladiatorArenaLeaderboardRewardClaimingError),
        };
        AnalyticsController.TrackEvent(success ? claimed : failed, new AnalyticsParam(success ? "place" : "error", info));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required LeaderboardTypes LeaderboardType { get; init; }

        public required ClientLeaderboardsController.LeaderboardRewardsData RewardsData { get; init; }
    }
}
