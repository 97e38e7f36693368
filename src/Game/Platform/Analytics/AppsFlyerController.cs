using System.Globalization;

namespace OrvikClient.Platform;

/// <summary>The service for where players come from and what they pay.</summary>
internal sealed class AppsFlyerController(AnalyticsFile file) : IAnalyticsController
{
    public EAnalyticsPluginsTypes GetPluginType => EAnalyticsPluginsTypes.AppsFlyer;

    public bool AreMultiLevelEventsSupported => false;

    public bool AreMonetizationEventsSupported => true;

    public void TrackEvent(string eventName, AnalyticsParam[] parameters) => file.Write(this, eventName, parameters.ToMap(eventName));

    public void TrackMultiLevelEvent(string eventName, IReadOnlyDictionary<string, object?> multiLevelEventMap)
    {
        // Not asked for: it takes no such events.
    }

    public void MonetizationTrackIAPPurchase(long dataID, string currencyCode, string price, int quantity, decimal localizedPrice)
    {
        if (currencyCode.Length == 0 || price.Length == 0)
        {
            DebugEx.DefaultLog.LogError(
                $"[AppsFlyer] Market purchase tracking failure - invalid currency code {currencyCode} and / or price {price}");
            return;
        }

        TrackEvent(
            "af_purchase",
            [
                new("af_content_id", dataID), new("af_quantity", quantity), new("af_currency", currencyCode),
                new("af_revenue", localizedPrice.ToString(CultureInfo.InvariantCulture)),
            ]);
    }

    public void MonetizationTrackRewardedVideoAdView(string adNetwork) => TrackEvent($"ad_watched_video_{adNetwork}", []);
}
