using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using static OrvikClient.MainScreen.BannerWindow;

namespace OrvikClient.App;

/// <summary>Presents a part of the game once, as soon as it is open to the player.</summary>
/// <param name="bannerType">The part.</param>
/// <param name="hintType">The flag of the player's profile that remembers it.</param>
/// <param name="hintType2">The flag when it is one of the second set.</param>
internal sealed class BannerWindowEvent(BannerType bannerType, TutorialHintType hintType, TutorialHintType2 hintType2 = 0) : IUserEventHandler
{
    private static ClientProfileController Profile => Client.S.Profile;

    private bool IsSeen => hintType2 != 0 ? hintType2.IsCompleted() : hintType.IsCompleted();

    public bool CanShow(IUserEventArgs? args) => !IsSeen && bannerType switch
    {
        BannerType.Collection => TopPanelOverlay.S?.WindowMode != Data.MainWindowModeType.Creatures,
        BannerType.Arena => TopPanelOverlay.IsArenaAvailableWithConnection(),
        BannerType.Campaign => TopPanelOverlay.IsCampaignAvailable(TutorialManager.TutorialCompleted, ClientProfile.S.Progress.Level),
        BannerType.DuskWorld => BadgeController.NeedMapBadge(),
        BannerType.Exorcism => ClientProfile.S.CurrentWorld == MapLayerType.Ground && TopPanelOverlay.IsExorcismAvailable(),
        BannerType.Incubator => Profile.IsFirstTimeIncubation() && Profile.IsIncubationAvailable() && TopPanelOverlay.IsPlayerLevelAvailableForIncubation(),
        _ => false,
    };

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct)
    {
        if (hintType2 != 0)
            hintType2.MakeCompleted();
        else
            hintType.MakeCompleted();
        return WindowManager.S.PushModalWindowAsync<BannerWindow>(new WindowArgs { Type = bannerType }, ct);
    }
}
