namespace OrvikClient.Platform;

/// <summary>The service for what players do.</summary>
internal sealed class AppMetricaController(AnalyticsFile file) : IAnalyticsController
{
    public EAnalyticsPluginsTypes GetPluginType => EAnalyticsPluginsTypes.AppMetrica;

    public bool AreMultiLevelEventsSupported => true;

    public bool AreMonetizationEventsSupported => false;

    public void TrackEvent(string eventName, AnalyticsParam[] parameters) => file.Write(this, eventName, parameters.ToMap(eventName));

    public void TrackMultiLevelEvent(string eventName, IReadOnlyDictionary<string, object?> multiLevelEventMap) =>
        file.Write(this, eventName, multiLevelEventMap);

    public void MonetizationTrackIAPPurchase(long dataID, string currencyCode, string price, int quantity, decimal localizedPrice)
    {
        // Not asked for: it takes no such events.
    }

    public void MonetizationTrackRewardedVideoAdView(string adNetwork)
    {
        // Not asked for: it takes no such events.
    }
}
