namespace OrvikClient.Platform;

/// <summary>One analytics service.</summary>
public interface IAnalyticsController
{
    EAnalyticsPluginsTypes GetPluginType { get; }

    /// <summary>It takes events inside events; others get their names joined.</summary>
    bool AreMultiLevelEventsSupported { get; }

    bool AreMonetizationEventsSupported { get; }

    void TrackEvent(string eventName, AnalyticsParam[] parameters);

    void TrackMultiLevelEvent(string eventName, IReadOnlyDictionary<string, object?> multiLevelEventMap);

    void MonetizationTrackIAPPurchase(long dataID, string currencyCode, string price, int quantity, decimal localizedPrice);

    void MonetizationTrackRewardedVideoAdView(string adNetwork);
}
