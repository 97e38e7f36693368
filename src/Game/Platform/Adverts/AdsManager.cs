namespace OrvikClient.Platform;

/// <summary>Video adverts that players may watch for a reward.</summary>
public static class AdsManager
{
    public static bool CanShowVideoAd(AdVideoType t, AdSource source) => false;
}
