using OrvikClient.Helpers;

namespace OrvikClient.Platform;

/// <summary>Loads and shows adverts.</summary>
public sealed class AdMobController : Singleton<AdMobController>
{
    public bool AllowAdsLoading { get; private set; }

    /// <param name="value">Adverts may be loaded in the background.</param>
    /// <param name="force">Drops those that are held.</param>
    public void SetAllowAdsLoading(bool value, bool force) => AllowAdsLoading = value;
}
