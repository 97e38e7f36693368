namespace OrvikClient.Platform;

public enum EAnalyticsPluginsTypes
{
    AppMetrica = 0,
    AppsFlyer = 1,
    GameAnalytics = 2,
}
