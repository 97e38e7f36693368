/*
 * Shows the title and short text of one news item, which the opener has to pass as WindowArgs.
 * OnAfterShow closes the window when they are missing. Otherwise it fills the texts through
 * OnLanguageChanged, which also serves later changes of language.
 */
using OrvikClient.Platform;
using OrvikClient.UI.Core;

namespace OrvikClient.News;

/// <summary>A few words from the makers of the game.</summary>
public sealed class UpdateNoticeWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbTitle;
    private readonly Text lbDesc;

    public bool IsEventBlocked => true;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (Args<WindowArgs>() is not { NewsItemCtx: var notice })
        {
            ClosePopupWindow();
            return;
        }

        OnLanguageChanged();
        AnalyticsController.TrackEvent(MetricaKeys.updateNoticeWindowOpen, new AnalyticsParam(MetricaKeys.noticeId, notice.newsId));
    }

    protected override void OnLanguageChanged()
    {
        // Translate builds a new item from the same record; the one in the arguments keeps its old
        // words.
        var notice = NeededArgs<WindowArgs>().NewsItemCtx.Translate();
        (lbTitle.Value, lbDesc.Value) = (notice.Title, notice.Info);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required NewsItemCtx NewsItemCtx { get; init; }
    }
}
