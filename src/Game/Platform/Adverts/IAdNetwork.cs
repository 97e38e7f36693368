namespace OrvikClient.Platform;

/// <summary>Where adverts come from. It calls back from whatever thread it likes.</summary>
public interface IAdNetwork
{
    /// <param name="completed">Called once adverts may be loaded.</param>
    void Initialize(Action completed);

    /// <param name="format">What kind of advert.</param>
    /// <param name="unitId">The network's name for the place in the game.</param>
    /// <param name="place">For banners.</param>
    IAdvert Create(AdFormat format, string unitId, BannerPlace? place = null);
}

public enum AdFormat
{
    Banner = 0,
    Interstitial = 1,
    RewardedVideo = 2,
}

/// <param name="Keyword">What the advert should have to do with.</param>
/// <param name="TestDevices">Devices that get test adverts.</param>
public sealed record AdRequest(string Keyword, IReadOnlyList<string> TestDevices);

/// <summary>Where a banner lies: at an edge of the screen, or at a place in pixels.</summary>
public sealed record BannerPlace(Vector2 Size, AnchorPresets? Edge, Vector2 Pixels);
