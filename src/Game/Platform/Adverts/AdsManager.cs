using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Video adverts that players may watch for a reward. No network for them is attached, so there never is one.</summary>
public static class AdsManager
{
    public static bool CanShowVideoAd(AdVideoType t, AdSource source) => false;

    /// <summary>More time for a catch may be offered for a video.</summary>
    public static bool IsCatchingVideoAvailable() => false;

    /// <summary>The next such offer is some catches away.</summary>
    public static void CatchingVideoWatched()
    {
    }

    public static void TryCountCatchingForLimits()
    {
    }

    public static Task<AdStatusTypes> ShowVideoAdAsync(AdVideoType t, AdSource source) => Task.FromResult(AdStatusTypes.NOT_AVAIABLE);

    /// <summary>Shows a video, or tells the player why there is none.</summary>
    public static void ShowVideoAdWithErrorDialog(AdVideoType t, AdSource source, Action<AdStatusTypes> callback) =>
        TellNoVideoAsync(callback).RunInParrallel(configureAwait: true);

    private static async Task TellNoVideoAsync(Action<AdStatusTypes> callback)
    {
        await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgNoVideoAdsTitle, LocKeys.dlgNoVideoAdsText, LocKeys.ui_btClose);
        callback(AdStatusTypes.NOT_AVAIABLE);
    }
}
