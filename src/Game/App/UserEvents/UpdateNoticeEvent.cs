using OrvikClient.Logic;
using OrvikClient.News;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.News.NewsController;

namespace OrvikClient.App;

/// <summary>Shows a notice once. One that brings something waits among the news until the player takes it.</summary>
internal sealed class UpdateNoticeEvent : IUserEventHandler
{
    /// <summary>Whoever is new here has other things to learn first.</summary>
    private const int FirstSession = 3;

    public bool CanShow(IUserEventArgs? args) => ClientProfile.S.Base.SessionsCount >= FirstSession && FindNotice() != null;

    public async Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        if (FindNotice() is not { } notice)
            return;
        Client.S.Profile.RegisterProcessedUpdateNotice(notice.Id);
        await WindowManager.S.PushModalWindowAsync<UpdateNoticeWindow>(
            new UpdateNoticeWindow.WindowArgs { NewsItemCtx = NewsItemCtx.Describe(NewsType.NewsAnnouncement, notice.LastUpdateTimeUtc, notice) }, ct);
    }

    /// <summary>The one that ends first.</summary>
    private static UpdateNoticeInfo? FindNotice() => StaticData.S.RemoteGameData.UpdateNotices
        .Where(x => x.Rewards.Length == 0
            && x.ExpirationTimeUtc > ServerTime.UtcNow
            && x.PrefabName.Equals(nameof(NewsType.NewsAnnouncement), StringComparison.OrdinalIgnoreCase)
            && !ClientProfile.S.Base.WasUpdateNoticeProcessed(x.Id))
        .MinBy(static x => x.ExpirationTimeUtc);
}
