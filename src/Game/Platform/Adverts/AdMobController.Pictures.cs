using OrvikClient.App;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <content>Adverts that stand still: interstitials over the whole screen, and banners at its edge.</content>
public sealed partial class AdMobController
{
    private const float StandardDpi = 160;

    [NotCopied]
    private readonly AdSlot interstitial = new("interstitial");

    [NotCopied]
    private readonly AdSlot banner = new("banner");

    /// <summary>Seconds that are noted after an interstitial could not be loaded.</summary>
    public float InterstitialAdLoadingRetryPeriodSeconds { get; set; } = 30;

    public string AndroidInterstitialAdUnitId { get; set; } = "";

    public string AndroidTestInterstitialAdUnitId { get; set; } = "";

    public string AndroidBannerAdUnitId { get; set; } = "";

    public string AndroidTestBannerAdUnitId { get; set; } = "";

    public bool CanShowInterstitialAd() => interstitial.Held is { IsLoaded: true };

    public void ShowInterstitialAd(Action<AdStatusTypes>? callback)
    {
        if (!CanShowInterstitialAd())
            callback?.Invoke(AdStatusTypes.NOT_AVAIABLE);
        else if (interstitial.IsBeingShown)
            callback?.Invoke(AdStatusTypes.SKIPPED);
        else
            interstitial.Show(callback);
    }

    public void HideInterstitialAd()
    {
        interstitial.Held?.Destroy();
        interstitial.Forget(interstitial.NextLoadingTime);
        interstitial.TakeCallback();
    }

    public void RequestInterstitialAd()
    {
        HideInterstitialAd();
        var advert = Create(interstitial, AdFormat.Interstitial, UnitOf(AndroidInterstitialAdUnitId, AndroidTestInterstitialAdUnitId));
        Load(interstitial, advert, InterstitialAdLoadingRetryPeriodSeconds, callback =>
        {
            RequestInterstitialAd();
            callback?.Invoke(AdStatusTypes.SHOWN);
        });
    }

    /// <param name="immediate">At once; otherwise the one that is held is only forgotten.</param>
    public void ReloadInterstitialAd(bool immediate)
    {
        if (immediate)
            RequestInterstitialAd();
        else
            interstitial.Forget(Frame.Time + InterstitialAdLoadingRetryPeriodSeconds);
    }

    /// <param name="size">In pixels; the default is as large as the screen wants it.</param>
    /// <param name="position">The edge it lies at.</param>
    /// <param name="callback">Gets what has become of it, unless another banner takes its place.</param>
    public bool ShowBannerAd(Vector2 size, AnchorPresets position, Action<AdStatusTypes>? callback) =>
        ShowBannerAd(new BannerPlace(size, position, default), callback);

    public bool ShowBannerAd(Vector2 size, int x, int y, Action<AdStatusTypes>? callback) =>
        ShowBannerAd(new BannerPlace(size, null, new Vector2(x, y)), callback);

    /// <summary>Below a window, until that hides it. New players see none, and nobody does unless the game's settings want it.</summary>
    /// <returns>How many pixels it takes up at the bottom of the screen.</returns>
    public static int ShowBannerBelowWindow()
    {
        if (S is not { } adverts || !StaticData.S.Settings.AdMobBannersAvailable || TutorialManager.TutorialActive)
            return 0;
        adverts.ShowBannerAd(default, AnchorPresets.BottomCenter, callback: null);
        return adverts.CalculateSmartBannerHeight();
    }

    public void HideBannerAd()
    {
        banner.Held?.Destroy();
        banner.Forget(0);
    }

    /// <summary>In pixels.</summary>
    public int CalculateSmartBannerHeight()
    {
        int scale = (int)MathF.Round(Engine.Screen.Dpi / StandardDpi), height = Engine.Screen.Height;
        return scale * (height <= 400 * scale ? 32 : height > 720 * scale ? 90 : 50);
    }

    private bool ShowBannerAd(BannerPlace place, Action<AdStatusTypes>? callback)
    {
        HideBannerAd();
        var advert = Create(banner, AdFormat.Banner, UnitOf(AndroidBannerAdUnitId, AndroidTestBannerAdUnitId), place);
        banner.WaitFor(callback);
        Load(banner, advert, 0, static x => x?.Invoke(AdStatusTypes.SHOWN));
        return true;
    }
}
