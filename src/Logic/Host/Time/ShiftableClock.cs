using LibCore.Running;

namespace RuvAzor.Host;

/// <summary>Runs at the device's pace from a time somebody has set; untouched it shows the device's own time.</summary>
internal sealed class ShiftableClock
{
    private long updateServerTicks;
    private long updateClientTimeTicks;

    public event Action? OnTimeInitialized;

    public static long LocalClientUtcNowTicks => MainThread.Current.Time.GetUtcNow().UtcTicks;

    public bool DebugOverrideTime { get; set; }

    public bool TimeInitialized { get; set; }

    public long UtcTicks => LocalClientUtcNowTicks + updateServerTicks - updateClientTimeTicks;

    public void UpdateServer(long serverTimeUTC, bool fromRemote)
    {
        if (DebugOverrideTime)
            return;
        Set(serverTimeUTC);
        if (fromRemote && !TimeInitialized)
        {
            TimeInitialized = true;
            OnTimeInitialized?.Invoke();
        }
    }

    public void SetDebugOverrideTime(long serverTimeUTC)
    {
        Set(serverTimeUTC);
        DebugOverrideTime = true;
    }

    public void CancelDebugOverrideTime()
    {
        if (!DebugOverrideTime)
            return;
        Set(LocalClientUtcNowTicks);
        DebugOverrideTime = false;
    }

    private void Set(long ticks)
    {
        updateServerTicks = ticks;
        updateClientTimeTicks = LocalClientUtcNowTicks;
    }
}
