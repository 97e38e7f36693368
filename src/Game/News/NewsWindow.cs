/*
 * Shows the news that NewsController holds as one row each and follows its changes while open.
 * UpdateNews rebuilds the whole list on showing and on a change of language, whereas OnNewsChanged
 * as a rule only drops rows whose news is gone. Once itemsList is empty, OnUpdate closes the
 * window. The subscription made in OnAfterShow has to end in OnBeforeHide.
 */
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Host;
using static OrvikClient.News.NewsController;

namespace OrvikClient.News;

/// <summary>What is new, the newest first. What is done with leaves the list; with the last one the window closes.</summary>
public sealed class NewsWindow : PopupWindow
{
    private readonly ScrollView scrollRect;
    private readonly RectNode itemsRoot;
    private readonly NewsListItem newsItemPrefab;
    private readonly NewsListItem enemyAssaultItemPrefab;
    private readonly NewsListOfferItem offerItemPrefab;
    private readonly NewsListVIPItem vipItemPrefab;

    [NotCopied]
    private readonly List<NewsListItem> itemsList = [];

    public override void OnCloseClick()
    {
        // A further tap while the window is closing is not reported again.
        if (!IsClosing)
            ReportLook(MetricaKeys.newsWindowClosed);
        base.OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        UpdateNews();
        ReportLook(MetricaKeys.newsWindowOpened);
        NewsController.S.OnNewsChanged += OnNewsChanged;
    }

    protected override void OnLanguageChanged() => UpdateNews();

    protected override void OnUpdate(float dt)
    {
        // Calls the base method and not the override, so a window that closes because it is empty
        // sends no closing event.
        if (itemsList.Count == 0)
            base.OnCloseClick();
    }

    protected override void OnBeforeHide()
    {
        NewsController.S?.OnNewsChanged -= OnNewsChanged;
        Clear();
        base.OnBeforeHide();
    }

    private static void ReportLook(MetricaKey key)
    {
        ClientSettings.LastNewsWindowVisibilityTime.Value = GameplayTime.UtcTicks;
        AnalyticsController.TrackEvent(key, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    private void UpdateNews()
    {
        Clear();
        foreach (var ctx in NewsController.S.GetItemsCtx())
        {
            var item = FindTemplate(ctx).Instantiate(itemsRoot);
            item.Owner.SetActive(true);
            item.ScrollRect = scrollRect;
            item.Init(ctx);
            itemsList.Add(item);
        }

        scrollRect.VerticalNormalizedPosition = 1;
    }

    /// <summary>
    /// The order of the cases matters. A notice with newsId 12 gets the plain row even if its type
    /// is NewsVIP; in the VIP row its missing offerData would pass for gems to take.
    /// </summary>
    private NewsListItem FindTemplate(NewsItemCtx ctx) => ctx switch
    {
        { newsId: > 0 } => newsItemPrefab,
        { newsType: NewsType.NewsOffer } => offerItemPrefab,
        { newsType: NewsType.NewsVIP } => vipItemPrefab,
        { newsType: NewsType.NewsEnemyAssault } => enemyAssaultItemPrefab,
        _ => newsItemPrefab,
    };

    /// <summary>Of what comes meanwhile only a VIP's gems are put in; everything else would move the list under the player's finger.</summary>
    private void OnNewsChanged()
    {
        var news = NewsController.S.GetItemsCtx().ToArray();
        // IsSameNews compares the offer's id too, so a row that offers VIP time does not count as
        // the row with the gems, and the list is rebuilt when one turns into the other.
        if (Array.Exists(news, x => x is { newsType: NewsType.NewsVIP, offerData: null } && !itemsList.Exists(shown => shown.ctx.IsSameNews(x))))
        {
            UpdateNews();
            NewsController.S.HasNewNews = false;
            return;
        }

        // ToArray finishes the query first; removing from itemsList while Where still walks it
        // would throw.
        foreach (var over in itemsList.Where(shown => !Array.Exists(news, shown.ctx.IsSameNews)).ToArray())
        {
            itemsList.Remove(over);
            over.Owner.Destroy();
        }
    }

    private void Clear()
    {
        // Rows and list are emptied together, since OnUpdate and OnNewsChanged judge by the list
        // what is on screen.
        itemsRoot.DestroyAllChildren();
        itemsList.Clear();
    }
}
