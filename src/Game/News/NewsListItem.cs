/*
 * Turns a tap on a row of the news list into the window or action that belongs to its news type.
 * Init stores the context and lets the base class fill the row, and OnClick later switches on
 * ctx.newsType. The two types with a longer text to read go through ShowText. NewsListOfferItem
 * and NewsListVIPItem override both Init and OnClick.
 */
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Data;
using OrvikClient.Eggs;
using OrvikClient.Gifts;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using static OrvikClient.News.NewsController;

namespace OrvikClient.News;

/// <summary>A piece of news in the list; a tap leads to what it tells of.</summary>
public class NewsListItem : BannerInfoListItem
{
    [NotCopied]
    public NewsItemCtx ctx { get; private set; }

    private static WindowManager Windows => WindowManager.S;

    public override void Init(IBannerInfoContext ctx)
    {
        // Stored ahead of the base call, so that overriding code reached from there can already
        // read it. Any other kind of context fails the cast.
        this.ctx = (NewsItemCtx)ctx;
        base.Init(ctx);
    }

    protected override void OnClick(PointerData data)
    {
        // A type without a case here, such as NewsOffer or NewsVIP, leads nowhere; the rows for
        // those two bring their own OnClick.
        switch (ctx.newsType)
        {
            case NewsType.NewsAnnouncement:
                ShowText(MetricaKeys.newsItemClicked);
                break;
            case NewsType.NewsGameUpdate:
                ShowText(MetricaKeys.gameUpdateClicked);
                break;
            case NewsType.NewsCampaign:
                AnalyticsController.TrackEvent(MetricaKeys.campaignClicked);
                TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Campaign);
                break;
            case NewsType.NewsEnemyAssault:
                EnemyAssaultController.InitiateRevengeBattle();
                break;
            case NewsType.NewsMineShaft:
                Windows.PushWindowOnce<MineShaftsWindow>();
                break;
            case NewsType.NewsIncubatorSpeedUp or NewsType.NewsIncubatorFinished:
                Windows.PushWindowOnce<IncubatorWindow>();
                break;
            case NewsType.NewsHalloween:
                AnalyticsController.TrackEvent(MetricaKeys.halloweenItemClicked);
                Windows.PushWindowOnce<BannerEventWindow>(new BannerWindow.WindowArgs { Type = BannerWindow.BannerType.Halloween, NewsItemCtx = ctx });
                break;
            case NewsType.NewsDailyBonus:
                Windows.PushWindowOnce<DailyBonusWindow>();
                break;
            case NewsType.NewsAdsPrizeReward:
                // The news window is popped before the prize window is pushed; no other case in
                // this switch asks for that.
                Windows.PopWindow<NewsWindow>();
                Windows.PushWindowOnce<AdsPrizeWindow>();
                break;
            case NewsType.NewsAdGiftReward:
                Windows.PushWindowOnce<AdsGiftWindow>();
                break;
            case NewsType.NewsLeaderboardReset:
                Windows.PushWindowOnce<LeaderboardsWindow>(new LeaderboardsWindow.WindowArgs { IsOpenedFromMainWindow = true });
                break;
        }
    }

    /// <summary>
    /// Both callers share one window, which tells a notice from a game update by newsId; they
    /// differ only in the reported key.
    /// </summary>
    private void ShowText(MetricaKey key)
    {
        AnalyticsController.TrackEvent(key);
        Windows.PushWindowOnce<UpdatingGameRewardWindow>(new UpdatingGameRewardWindow.WindowArgs { NewsItemCtx = ctx });
    }
}
