/*
 * Shows a notice or the text of a game update and grants its rewards on showing. OnAfterShow calls
 * ReadNotice for a newsId above 0, or GiveUpdateRewards when the thanks for an update are due, and
 * both hand the rewards to Grant. Grant sets wereRewardsGiven, which decides the buttons, the
 * marks on the items and the indicator in OnClosed, so it has to run before these are set.
 */
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.News.NewsController;

namespace OrvikClient.News;

/// <summary>The whole text of a notice or of what a new version has brought. The player has the gifts in it as soon as he sees them.</summary>
public sealed class UpdatingGameRewardWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbTitle;
    private readonly RawImage banner;
    private readonly Text lbDescTitle;
    private readonly Text lbDesc;
    private readonly SceneObject rewardBg;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly SceneObject btGet;
    private readonly SceneObject btClose;

    /// <summary>
    /// Tells only of the present showing: it is false for a notice whose rewards were received
    /// earlier.
    /// </summary>
    private bool wereRewardsGiven;

    public bool IsEventBlocked => true;

    /// <summary>The player has changed to a newer version and has not been thanked for it yet.</summary>
    public static bool IsRewardDue => ClientProfile.S.Base.UpdatingGameRewardVersion is >= 1 and var known && known < Version;

    /// <summary>The number of the running version; 0 when it has none.</summary>
    public static int Version => GlobalVersionController.CurrentVersion?.minor ?? 0;

    private static ClientProfileController Profile => Client.S.Profile;

    private static ProfileBase Player => ClientProfile.S.Base;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        wereRewardsGiven = false;
        if (Args<WindowArgs>() is not { NewsItemCtx: var news })
        {
            ClosePopupWindow();
            return;
        }

        bool isNotice = news.newsId > 0, hasRewards = news.rewards.Count > 0;
        OnLanguageChanged();
        banner.Texture = news.BannerImage;
        // An update can pass through both branches untouched. With version 12 stored and 12
        // running the text is shown and nothing is granted; a stored 0 is not due either, whatever
        // version runs.
        if (isNotice)
            ReadNotice(news);
        else if (IsRewardDue)
            GiveUpdateRewards(news.rewards);
        btGet.SetActive(wereRewardsGiven);
        btClose.SetActive(!wereRewardsGiven);
        rewardBg.SetActive(hasRewards);
        ShowRewards(news.rewards);
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnLanguageChanged()
    {
        var news = NeededArgs<WindowArgs>().NewsItemCtx.Translate();
        // Rests on the item and not on wereRewardsGiven, so an update with rewards keeps its
        // thanking title when it is read again.
        bool isPlain = news.newsId > 0 || news.rewards.Count == 0;
        lbTitle.Value = isPlain ? news.Title : Localizer.Get(LocKeys.updatingGameTitle);
        lbDescTitle.Value = Localizer.Get(isPlain ? LocKeys.updatingGameNewsTitle : LocKeys.updatingGameInfoTitle);
        lbDesc.Value = news.desc;
    }

    /// <summary>A single gift is seen on its way to the player.</summary>
    protected override void OnClosed()
    {
        // The pattern needs exactly one reward; with two or more there is no indicator.
        if (wereRewardsGiven && Args<WindowArgs>() is { NewsItemCtx.rewards: [var reward] } && UIGlobals.S.GetDefaultIcon(reward.Type) is { } icon)
            TopPanelOverlay.S?.SpawnObtainedClickableItemIndicator(icon, reward.Amount, showBackground: true, isCurrency: false);
    }

    private void ReadNotice(NewsItemCtx notice)
    {
        // Without rewards there is nothing to grant, so an announcement is only recorded as
        // processed, once, and the close button stays.
        if (notice.rewards.Count == 0)
        {
            if (notice.newsType == NewsType.NewsAnnouncement && !Player.WasUpdateNoticeProcessed(notice.newsId))
                Profile.RegisterProcessedUpdateNotice(notice.newsId);
            return;
        }

        // The profile's record keeps a notice that is opened again from paying twice.
        if (Player.WasUpdateNoticeRewarded(notice.newsId))
            return;
        Grant(new RewardList(RewardSourceType.UpdateNotice, notice.rewards), () => Profile.RegisterRewardedUpdateNotice(notice.newsId));
        AnalyticsController.TrackEvent(MetricaKeys.updateNoticeRewardReceived, new AnalyticsParam(MetricaKeys.noticeId, notice.newsId));
    }

    private void GiveUpdateRewards(List<RewardInfo> rewards)
    {
        AnalyticsController.TrackEvent(MetricaKeys.updatingGameWindowOpen, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        // The version is recorded even without gifts, or IsRewardDue would stay true and each
        // later showing would report the opening again.
        if (rewards.Count == 0)
        {
            Profile.ChangeUpdatingGameRewardVersion(Version, wasRewardGiven: false);
            return;
        }

        Grant(new RewardList(RewardSourceType.GameUpdateBonus, rewards), () => Profile.ChangeUpdatingGameRewardVersion(Version, wasRewardGiven: true));
        AnalyticsController.TrackEvent(MetricaKeys.updatingGameRewardReceived, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    /// <summary>The rules grant it within this call, and it is recorded in the same one: no file can ever hold one without the other.</summary>
    private void Grant(RewardList rewards, Action record)
    {
        // Not awaited: the call runs on this stack up to its first real wait, so a failure up to
        // there can be read from the task at once.
        var granting = Profile.ApplyBonusRewardsAsync(rewards, useVideo: false);
        granting.RunInParrallel(configureAwait: true);
        // A failed grant must not be recorded, because the record would block the next attempt.
        if (granting.IsFaulted)
            return;
        record();
        wereRewardsGiven = true;
    }

    private void ShowRewards(List<RewardInfo> rewards)
    {
        // Items of an earlier showing would otherwise stay beside the new ones.
        itemsRoot.DestroyAllChildren();
        foreach (var reward in rewards)
        {
            // Only the picture is left out for a type without display parameters; Grant does not
            // look at them.
            if (GlobalSettings.S.LoadParameters(reward.Type) is not { } looks)
                continue;
            var item = itemPrefab.Instantiate(itemsRoot);
            item.Owner.SetActive(true);
            item.InitSingle(looks.defaultIcon, reward.Amount, useXSymbol: true);
            item.SetFrame(looks);
            item.SetupDialog(looks.LocName, looks.LocDesc);
            // The mark is for rewards that this showing did not grant.
            item.ShowMark(!wereRewardsGiven);
        }
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required NewsItemCtx NewsItemCtx { get; init; }
    }
}
