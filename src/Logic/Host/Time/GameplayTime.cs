using LibCore.Running;

namespace RuvAzor.Host;

/// <summary>The clock of the rules: every timer, cooldown and daily reset reads it.</summary>
public static class GameplayTime
{
    private static readonly PerGame<ShiftableClock> Clock = new(() => new ShiftableClock());

    /// <summary>Raised once, when the first time arrives from the lobby.</summary>
    public static event Action OnTimeInitialized
    {
        add => Clock.Value.OnTimeInitialized += value;
        remove => Clock.Value.OnTimeInitialized -= value;
    }

    public static long LocalClientUtcNowTicks => ShiftableClock.LocalClientUtcNowTicks;

    public static long UtcTicks => Clock.Value.UtcTicks;

    public static DateTime UtcNow => new(UtcTicks, DateTimeKind.Utc);

    /// <summary>A pinned time is in force; updates are ignored.</summary>
    public static bool DebugOverrideTime
    {
        get => Clock.Value.DebugOverrideTime;
        set => Clock.Value.DebugOverrideTime = value;
    }

    public static bool TimeInitialized
    {
        get => Clock.Value.TimeInitialized;
        set => Clock.Value.TimeInitialized = value;
    }

    /// <summary>Less than 0 when that time is over.</summary>
    public static double SecondsUntil(long utcTicks) => TimeSpan.FromTicks(utcTicks - UtcTicks).TotalSeconds;

    public static void UpdateServer(long serverTimeUTC, bool fromRemote) => Clock.Value.UpdateServer(serverTimeUTC, fromRemote);

    public static void SetDebugOverrideTime(long serverTimeUTC) => Clock.Value.SetDebugOverrideTime(serverTimeUTC);

    public static void CancelDebugOverrideTime() => Clock.Value.CancelDebugOverrideTime();
}
