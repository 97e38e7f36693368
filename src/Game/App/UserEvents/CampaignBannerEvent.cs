using OrvikClient.Campaigns;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <summary>Another adventure has begun. Who has never heard of adventures gets their own presentation first.</summary>
internal sealed class CampaignBannerEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) => TutorialHintType.CampaignAdsWindow.IsCompleted()
        && TopPanelOverlay.IsCampaignAvailable(TutorialManager.TutorialCompleted, ClientProfile.S.Progress.Level);

    /// <summary>The adventure itself comes later than the word of it. An open window would hold it back, and tell of the old one.</summary>
    public async Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        while (Client.S.GameEventQueue.NextEventTypeIs<ProfileUpdatedEvent>())
        {
            await Engine.Current.Frame.Next();
            ct.ThrowIfCancellationRequested();
        }

        await WindowManager.S.PushModalWindowAsync<CampaignBannerWindow>(cancel: ct);
    }
}
