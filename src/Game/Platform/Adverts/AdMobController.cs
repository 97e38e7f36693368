using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Keeps a rewarded video ready while adverts may be loaded, and shows adverts of every format when asked.</summary>
public sealed partial class AdMobController : Singleton<AdMobController>
{
    private const string Keyword = "game";

    private static readonly LogCat Log = new("AdMob");

    private static readonly PerGame<IAdNetwork?> Attached = new(() => null);

    /// <summary>Devices that get test adverts in builds that aren't public.</summary>
    private readonly string[] testDevices = [];

    [NotCopied]
    private readonly AdSlot rewardedVideo = new("rewarded video");

    private bool isInitialised;

    /// <summary>Written by the network's thread.</summary>
    private volatile bool hasRewardedVideoPlayedCompletely;

    /// <summary>Where adverts come from. Another one has to be there before the game starts.</summary>
    public static IAdNetwork Network
    {
        get => Attached.Value ??= new FilmNetwork();
        set => Attached.Value = value;
    }

    /// <summary>Seconds until a video is loaded again that could not be.</summary>
    public float RewardedVideoAdLoadingRetryPeriodSeconds { get; set; } = 30;

    public string AndroidRewardedVideoAdUnitId { get; set; } = "";

    public string AndroidTestRewardedVideoAdUnitId { get; set; } = "";

    /// <summary>Videos may be loaded in the background.</summary>
    public bool AllowAdsLoading { get; private set; }

    /// <param name="value">Adverts may be loaded in the background.</param>
    /// <param name="force">Drops those that are held.</param>
    public void SetAllowAdsLoading(bool value, bool force)
    {
        if (value == AllowAdsLoading && !force)
            return;
        if (AllowAdsLoading)
        {
            rewardedVideo.Forget(0);
            HideInterstitialAd();
            interstitial.Forget(0);
        }

        AllowAdsLoading = value;
        if (value)
            rewardedVideo.NextLoadingTime = interstitial.NextLoadingTime = Frame.Time;
    }

    public bool CanShowRewardedVideoAd() => rewardedVideo.Held is { IsLoaded: true };

    /// <param name="callback">Gets what has become of it.</param>
    public void ShowRewardedVideoAd(Action<AdStatusTypes>? callback)
    {
        if (rewardedVideo.IsBeingShown)
        {
            callback?.Invoke(AdStatusTypes.SKIPPED);
        }
        else if (CanShowRewardedVideoAd())
        {
            hasRewardedVideoPlayedCompletely = false;
            rewardedVideo.Show(callback);
        }
        else
        {
            callback?.Invoke(AdStatusTypes.NOT_AVAIABLE);
        }
    }

    /// <param name="immediate">At once, instead of after the usual pause.</param>
    public void ReloadRewardedVideoAd(bool immediate)
    {
        if (immediate)
            RequestRewardedVideoAd();
        else
            rewardedVideo.Forget(Frame.Time + RewardedVideoAdLoadingRetryPeriodSeconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Network.Initialize(() => OnMainThread(() => isInitialised = true));
    }

    protected override void OnUpdate()
    {
        if (AllowAdsLoading && isInitialised && rewardedVideo.Held == null && Frame.Time > rewardedVideo.NextLoadingTime)
            RequestRewardedVideoAd();
    }

    private static void OnMainThread(Action action) => AsyncHelper.RunInMainThread(action).RunInParrallel(configureAwait: true);

    private static string UnitOf(string published, string test) => BuildConfigManager.Config.IsPublicBuild ? published : test;

    private void RequestRewardedVideoAd()
    {
        var video = Create(rewardedVideo, AdFormat.RewardedVideo, UnitOf(AndroidRewardedVideoAdUnitId, AndroidTestRewardedVideoAdUnitId));
        video.EarnedReward += () =>
        {
            hasRewardedVideoPlayedCompletely = true;
            OnMainThread(() =>
            {
                Log.Log("rewarded video ad was successfully shown and player can be rewarded");
                AnalyticsController.MonetizationTrackRewardedVideoAdView("admob");
            });
        };
        Load(rewardedVideo, video, RewardedVideoAdLoadingRetryPeriodSeconds, callback =>
        {
            RequestRewardedVideoAd();
            callback?.Invoke(hasRewardedVideoPlayedCompletely ? AdStatusTypes.SHOWN : AdStatusTypes.SKIPPED);
        });
    }

    private static IAdvert Create(AdSlot slot, AdFormat format, string unitId, BannerPlace? place = null)
    {
        var advert = Network.Create(format, unitId, place);
        slot.Held = advert;
        advert.Loaded += () => OnMainThread(() => Log.Log($"{slot.Name} ad was successfully loaded"));
        advert.Opening += () => OnMainThread(() => Log.Log($"{slot.Name} ad is being shown"));
        advert.LeavingApplication += () => OnMainThread(() => Log.Log($"{slot.Name} ad caused player to switch to another app"));
        return advert;
    }

    /// <param name="slot">Holds the advert.</param>
    /// <param name="advert">What to load.</param>
    /// <param name="retrySeconds">The pause after a failure.</param>
    /// <param name="closed">Gets whoever waits for the result.</param>
    private void Load(AdSlot slot, IAdvert advert, float retrySeconds, Action<Action<AdStatusTypes>?> closed)
    {
        advert.FailedToLoad += error => OnMainThread(() =>
        {
            Log.LogError($"{slot.Name} ad failed to load, error: {error}");
            Fail();
        });
        advert.FailedToShow += error => OnMainThread(() =>
        {
            Log.Log($"{slot.Name} ad failed to show, error: {error}");
            Fail();
        });
        advert.Closed += () => OnMainThread(() =>
        {
            Log.Log($"{slot.Name} ad was closed");
            closed(slot.TakeCallback());
        });
        advert.Load(new AdRequest(Keyword, BuildConfigManager.Config.IsPublicBuild ? [] : testDevices));

        void Fail()
        {
            // Another one may have taken its place.
            if (slot.Held != advert)
                return;
            var callback = slot.TakeCallback();
            slot.Forget(Frame.Time + retrySeconds);
            callback?.Invoke(AdStatusTypes.FAILED);
        }
    }
}
