/*
 * Decides whether a video can be shown, shows it, and passes the outcome on as an AdStatusTypes
 * value. The show methods all go through ShowVideoAd, which asks CanShowVideoAd again before it
 * starts; the async ones only wrap the callback in a task. Separately, two stored preferences
 * space out the videos offered for catches. IsCatchingVideoAvailable is asked before an offer,
 * CatchingVideoWatched starts the count after a video, and TryCountCatchingForLimits lowers it
 * with each catch.
 */
using System.Globalization;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Videos that players may watch for a reward, and how often one may be offered for a catch.</summary>
public static class AdsManager
{
    /// <summary>
    /// How many catches still have to pass; an offer is possible again once this is below 1.
    /// </summary>
    private const string CatchesLeft = "CatchingVideoAdsLimit";
    /// <summary>
    /// Holds 1 from the moment a count is set until the next counted catch, which clears it without
    /// lowering the count.
    /// </summary>
    private const string IsNewLimit = "IsCatchingVideoAdsNewLimit";

    private static Preferences Stored => Engine.Current.Preferences;

    private static SettingsData Settings => StaticData.S.Settings;

    public static bool CanShowVideoAd(AdVideoType t, AdSource source) => CanShowVideoAd(t, source, out _);

    /// <param name="t">The kind of video.</param>
    /// <param name="source">The network.</param>
    /// <param name="wasLimited">The player has watched too many of this kind one after the other.</param>
    public static bool CanShowVideoAd(AdVideoType t, AdSource source, out bool wasLimited)
    {
        // Stays false when the connection is missing, because that check comes first; only a
        // refusal by the profile's limit sets it.
        wasLimited = false;
        if (!GameManager.HasConnectionToInternet())
            return false;
        if (t == AdVideoType.ServerLimited && !Client.S.Profile.IsServerLimitedVideoAdAvailable())
        {
            wasLimited = true;
            double seconds = GameplayTime.SecondsUntil(ClientProfile.S.Progress.AdsLimitEndTimeUtc);
            DebugEx.DefaultLog.Log(string.Create(CultureInfo.InvariantCulture, $"Limited video ad will not be available for {seconds} seconds"));
            return false;
        }

        // The engine's own source accepts every kind of video. AdMob needs a rewarded kind and a
        // loaded video; comparing with true also turns a missing controller into a refusal.
        return source switch
        {
            AdSource.EngineAdNetwork => true,
            AdSource.AdMob => IsRewarded(t) && AdMobController.S?.CanShowRewardedVideoAd() == true,
            _ => false,
        };
    }

    public static bool IsRewarded(AdVideoType t) => t != AdVideoType.NotRewarded;

    /// <param name="t">The kind of video.</param>
    /// <param name="source">The network.</param>
    /// <param name="callback">Gets what has become of it.</param>
    public static void ShowVideoAd(AdVideoType t, AdSource source, Action<AdStatusTypes>? callback)
    {
        // On refusal the callback is answered at once, before HandleFocusLost has been touched, so
        // there is nothing to pop.
        if (!CanShowVideoAd(t, source))
        {
            callback?.Invoke(AdStatusTypes.NOT_AVAIABLE);
            return;
        }

        // Pushed as false for the length of the video. Only Finish pops it, so a new way out of
        // this method below this line has to go through Finish.
        var attention = ValueScope.Push(GameManager.S, x => x.HandleFocusLost, false);
        // The controller can't be null here, since CanShowVideoAd has just found a loaded video in
        // it. The other source plays nothing: it reports SHOWN before this method returns.
        if (source == AdSource.AdMob)
            AdMobController.S.ShowRewardedVideoAd(Finish);
        else
            Finish(AdStatusTypes.SHOWN);

        void Finish(AdStatusTypes result)
        {
            // The callback comes last, so it runs after the pushed value is popped and may itself
            // start another video.
            ProcessVideoAdResult(t, result);
            attention.Pop();
            callback?.Invoke(result);
        }
    }

    public static Task<AdStatusTypes> ShowVideoAdAsync(AdVideoType t, AdSource source)
    {
        var result = new TaskCompletionSource<AdStatusTypes>();
        // SetResult throws when called a second time, so ShowVideoAd must not report more than one
        // result for a call.
        ShowVideoAd(t, source, result.SetResult);
        return result.Task;
    }

    /// <summary>Shows a video, or tells the player why there is none.</summary>
    public static void ShowVideoAdWithErrorDialog(AdVideoType t, AdSource source, Action<AdStatusTypes> callback)
    {
        // The connection is asked for on its own because CanShowVideoAd returns the same false for
        // a missing connection and a missing video, while the dialog has a different text for
        // each.
        bool canShow = CanShowVideoAd(t, source, out bool wasLimited), isConnected = GameManager.HasConnectionToInternet();
        if (canShow && isConnected)
            ShowVideoAd(t, source, callback);
        else
            TellNoVideoAsync(isConnected, wasLimited, callback).RunInParrallel(configureAwait: true);
    }

    public static Task<AdStatusTypes> ShowVideoAdWithErrorDialogAsync(AdVideoType t, AdSource source)
    {
        var result = new TaskCompletionSource<AdStatusTypes>();
        ShowVideoAdWithErrorDialog(t, source, result.SetResult);
        return result.Task;
    }

    public static void ProcessVideoAdResult(AdVideoType t, AdStatusTypes result)
    {
        // A skipped or failed video doesn't reach the profile. The call isn't awaited, so the
        // caller's callback may run before it has finished.
        if (t == AdVideoType.ServerLimited && result == AdStatusTypes.SHOWN)
            Client.S.Profile.ProcessShownServerLimitedVideoAdAsync().RunInParrallel(configureAwait: true);
    }

    /// <summary>Whether catches have to pass between two videos for one; a long bonus that runs lifts that.</summary>
    public static bool IsLimitEnabled() =>
        Settings.IsCatchingAdsLimitEnabled
        && !(Settings.LongBonusesSettings.AvailableToPlayer && ClientProfile.S.Items.LongBonus is { } bonus && bonus.IsBonusActive(GameplayTime.UtcTicks));

    /// <summary>A video for a catch may be offered.</summary>
    public static bool IsCatchingVideoAvailable()
    {
        // With the limit off, this query also writes: it clears the stored count, so that an old
        // one doesn't block offers when the limit comes back.
        if (!IsLimitEnabled())
        {
            SetLimit(0, isNew: false);
            return true;
        }

        var progress = ClientProfile.S.Progress;
        // Wins and losses both count. With a setting of 5, 3 wins and 1 loss make 4, so nothing is
        // offered yet; a setting of 0 skips this condition.
        if (Settings.CatchesAmountAfterTutorial > 0 && progress.MapCatchWins + progress.MapCatchLoses < Settings.CatchesAmountAfterTutorial)
            return false;
        return Settings.CatchesAmountBetweenAds <= 0 || Stored.GetInt(CatchesLeft) < 1;
    }

    /// <summary>The next such offer is some catches away.</summary>
    public static void CatchingVideoWatched()
    {
        // A count that is still running is left as it is, so a further video doesn't lengthen the
        // wait.
        if (!IsLimitEnabled())
            SetLimit(0, isNew: false);
        else if (Stored.GetInt(CatchesLeft) < 1)
            SetLimit(Settings.CatchesAmountBetweenAds, isNew: true);
    }

    /// <summary>Called once for each catch. The one that the video was watched for doesn't count.</summary>
    public static void TryCountCatchingForLimits()
    {
        if (!IsLimitEnabled())
            return;
        int left = Stored.GetInt(CatchesLeft);
        // The flag uses up one call. With 3 catches between videos, the first call keeps 3 and
        // clears the flag, the next three store 2, 1 and 0, and then a video can be offered again.
        if (Stored.GetInt(IsNewLimit) > 0)
            SetLimit(left, isNew: false);
        else if (left > 0)
            SetLimit(left - 1, isNew: false);
    }

    private static void SetLimit(int catches, bool isNew)
    {
        // Both values are written together, so a flag from an earlier count can't remain beside a
        // new number.
        Stored.Set(CatchesLeft, catches);
        Stored.Set(IsNewLimit, isNew ? 1 : 0);
    }

    private static async Task TellNoVideoAsync(bool isConnected, bool wasLimited, Action<AdStatusTypes> callback)
    {
        if (!isConnected)
            AnalyticsController.TrackEvent(MetricaKeys.noConnectionForVideoAds);
        var (title, text) = isConnected
            ? (LocKeys.dlgNoVideoAdsTitle, LocKeys.dlgNoVideoAdsText)
            : (LocKeys.dlgNoInternetConnectionTitle, LocKeys.dlgNoInternetConnectionText);
        // The suffix appears only in builds that aren't public, where it tells a reached limit
        // from a video that is simply missing.
        string message = Localizer.Get(text) + (wasLimited && !BuildConfigManager.Config.IsPublicBuild ? " (LIMITED)" : "");
        // The callback has to wait for the dialog, so the caller goes on only after the modal call
        // has completed.
        await DialogOverlay.S.ShowModalDialogAsync(title, message, LocKeys.ui_btClose);
        callback(AdStatusTypes.NOT_AVAIABLE);
    }
}
