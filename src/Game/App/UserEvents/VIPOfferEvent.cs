using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Tells once that one can be a VIP.</summary>
internal sealed class VIPOfferEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) =>
        !TutorialManager.WasTutorialCompletedThisSession
        && !TutorialHintType2.VIPModeOffer.IsCompleted()
        && !GameManager.S.IsVIPModeActive()
        && ClientProfile.S.Progress.Level >= StaticData.S.Settings.VIPModeAdvertisingMinPlayerLevel
        && VIPWindow.FindOffer() != null;

    public async Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        if (VIPWindow.FindOffer() is not { } offer)
            return;
        TutorialHintType2.VIPModeOffer.MakeCompleted();
        await WindowManager.S.PushModalWindowAsync<VIPWindow>(new VIPWindow.WindowArgs { Data = offer, Source = VIPWindow.SourceTypes.VIPBanner }, ct);
    }
}
