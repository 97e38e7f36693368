using OrvikClient.App;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Counts the minutes of play on each day, and reports what new players do in their first ones.</summary>
internal sealed class LocalAnalytics
{
    private const int MaxTrackingMinutes = 11;

    private static readonly LogCat Log = new("Analytics");

    private readonly LocalAnalyticsStorage storage = new();
    private bool isActive;
    private bool isTimerActive;

    private string PlayTime => FormattableString.Invariant($"{DebugFormat.DateTime(storage.DateTicks, utc: false)} {storage.PlayedSeconds:0.00}s");

    /// <summary>Until then nothing is counted.</summary>
    public void ProcessGameStart()
    {
        isActive = true;
        StartGamePlayTimer();
    }

    public void StartGamePlayTimer()
    {
        if (!isActive)
            return;
        isTimerActive = true;
        storage.Load();
        EnemyAssaultController.ProcessPlayerReturn(storage.LastActivityTimeTicks);
        Log.Log($"Loaded play time: {PlayTime}");
        UpdateDayCounter();
    }

    public void StopGamePlayTimer()
    {
        if (!isActive)
            return;
        isTimerActive = false;
        Log.Log($"Saving play time: {PlayTime}");
        storage.Save();
    }

    public void Update(float dt)
    {
        if (!isActive)
            return;
        UpdateDayCounter();
        if (!isTimerActive)
            return;
        storage.PlayedSeconds += dt;
        storage.LastActivityTimeTicks = GameplayTime.UtcTicks;
    }

    public void TrackUserEvent(MetricaKey eventName)
    {
        if (!isActive || storage.HasTrackedMaxPlayerSessionTime)
            return;
        string key = GetGamePlaySessionKey(storage.PlayedSeconds);
        Log.Log($"Report User events with time {key}");
        var events = new Dictionary<string, object?> { [eventName.Key] = new Dictionary<string, object?>() };
        AnalyticsController.TrackMultiLevelEvent(MetricaKeys.userEvents, new Dictionary<string, object?> { [key] = events });
        storage.HasTrackedMaxPlayerSessionTime = PlayTimeSecToMinutes(storage.PlayedSeconds) >= MaxTrackingMinutes;
    }

    public void Clear() => storage.Clear();

    private static int PlayTimeSecToMinutes(float seconds) => Math.Max(1, (int)MathF.Ceiling(seconds / 60));

    private static string GetGamePlaySessionKey(float seconds) =>
        PlayTimeSecToMinutes(seconds) is var minutes and < MaxTrackingMinutes ? $"{minutes} minutes" : "10+ minutes";

    private void UpdateDayCounter()
    {
        long today = LocalAnalyticsStorage.Today;
        if (today == storage.DateTicks)
            return;
        Log.Log($"Day changed: {DebugFormat.DateTime(storage.DateTicks, utc: false)}->{DebugFormat.DateTime(today, utc: false)}");
        string key = GetGamePlaySessionKey(storage.PlayedSeconds);
        Log.Log($"Report nextDayRetention: {key}");
        AnalyticsController.TrackMultiLevelEvent(MetricaKeys.nextDayRetention, new Dictionary<string, object?> { [key] = null });
        (storage.DateTicks, storage.PlayedSeconds) = (today, 0);
        storage.Save();
    }
}
