using OrvikClient.Logic;
using OrvikClient.News;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.News.NewsController;

namespace OrvikClient.App;

/// <summary>Tells what a newer version has brought. New players are not told; they begin to count with the version that they know.</summary>
internal sealed class UpdatingGameRewardEvent : IUserEventHandler
{
    private static GameUpdateInfo? Update => StaticData.S.RemoteGameData.GameUpdates.FirstOrDefault();

    public bool CanShow(IUserEventArgs? args)
    {
        if (Update == null)
            return false;
        if (ClientProfile.S.Base.UpdatingGameRewardVersion <= 0)
            Client.S.Profile.ChangeUpdatingGameRewardVersion(UpdatingGameRewardWindow.Version, wasRewardGiven: false);
        return UpdatingGameRewardWindow.IsRewardDue;
    }

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => WindowManager.S.PushModalWindowAsync<UpdatingGameRewardWindow>(
        new UpdatingGameRewardWindow.WindowArgs { NewsItemCtx = NewsItemCtx.Describe(NewsType.NewsGameUpdate, Update!.LastUpdateTimeUtc, Update) }, ct);
}
