using System.Globalization;
using LibCore.Running;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>What is counted on this computer, as the preferences keep it.</summary>
internal sealed class LocalAnalyticsStorage
{
    private const string DateKey = "LocalAnalytics.Date";
    private const string PlayedSecondsKey = "LocalAnalytics.PlayedSeconds";
    private const string LastActivityTimeKey = "LocalAnalytics.LastActivityTime";
    private const string HasTrackedMaxPlayerSessionTimeKey = "LocalAnalytics.HasTrackedMaxPlayerSessionTime";

    public static long Today => MainThread.Current.Time.GetLocalNow().Date.Ticks;

    /// <summary>The day that is counted: its midnight where the player lives.</summary>
    public long DateTicks { get; set; }

    /// <summary>On that day.</summary>
    public float PlayedSeconds { get; set; }

    public long LastActivityTimeTicks { get; set; }

    public bool HasTrackedMaxPlayerSessionTime { get; set; }

    private static Preferences Preferences => Engine.Current.Preferences;

    public void Load()
    {
        DateTicks = ReadTicks(DateKey) ?? Today;
        PlayedSeconds = Preferences.GetFloat(PlayedSecondsKey);
        LastActivityTimeTicks = ReadTicks(LastActivityTimeKey) ?? GameplayTime.UtcTicks;
        HasTrackedMaxPlayerSessionTime = Preferences.GetInt(HasTrackedMaxPlayerSessionTimeKey) > 0;
    }

    public void Save()
    {
        Preferences.Set(DateKey, DateTicks.ToString(CultureInfo.InvariantCulture));
        Preferences.Set(PlayedSecondsKey, PlayedSeconds);
        Preferences.Set(LastActivityTimeKey, LastActivityTimeTicks.ToString(CultureInfo.InvariantCulture));
        Preferences.Set(HasTrackedMaxPlayerSessionTimeKey, HasTrackedMaxPlayerSessionTime ? 1 : 0);
    }

    public void Clear()
    {
        (DateTicks, PlayedSeconds, LastActivityTimeTicks) = (Today, 0, GameplayTime.UtcTicks);
        foreach (string key in new[] { DateKey, PlayedSecondsKey, LastActivityTimeKey, HasTrackedMaxPlayerSessionTimeKey })
            Preferences.Delete(key);
    }

    private static long? ReadTicks(string key) =>
        long.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, out long ticks) && ticks > 0 && ticks <= DateTime.MaxValue.Ticks ? ticks : null;
}
