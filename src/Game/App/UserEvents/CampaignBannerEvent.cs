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

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => WindowManager.S.PushModalWindowAsync<CampaignBannerWindow>(cancel: ct);
}
