namespace LibCore.Running;

/// <summary>A clock that stands still until a test or a script moves it. Timers fire while it moves, in the order of their times.</summary>
public sealed class VirtualClock : TimeProvider
{
    public static readonly DateTimeOffset FirstDay = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    private readonly Lock guard = new();
    private readonly List<VirtualTimer> timers = [];
    private long now = FirstDay.UtcTicks;

    /// <summary>How long the computer has slept.</summary>
    private long slept;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Where the player lives.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override DateTimeOffset GetUtcNow() => new(Interlocked.Read(ref now) + Interlocked.Read(ref slept), TimeSpan.Zero);

    public override long GetTimestamp() => Interlocked.Read(ref now);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new VirtualTimer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    /// <summary>Has the computer sleep: only the date moves on, and timers wait as long as before.</summary>
    public void Sleep(TimeSpan time) => Interlocked.Add(ref slept, time.Ticks);

    /// <summary>Moves the clock on, stopping at every timer on the way.</summary>
    public void Advance(TimeSpan time)
    {
        long end = GetTimestamp() + time.Ticks;
        while (IsAnyDue(end))
            FireNext();
        Interlocked.Exchange(ref now, Math.Max(end, now));
    }

    /// <summary>Jumps to the next timer and fires it; false when nobody waits for anything.</summary>
    public bool FireNext()
    {
        VirtualTimer? next;
        lock (guard)
        {
            next = FindNext();
            if (next == null)
                return false;
            Interlocked.Exchange(ref now, Math.Max(now, next.Due));
            if (next.Period > 0)
                next.Due = now + next.Period;
            else
                timers.Remove(next);
        }

        next.Fire();
        return true;
    }

    private bool IsAnyDue(long time)
    {
        lock (guard)
            return FindNext()?.Due <= time;
    }

    /// <summary>Asked each frame, so it leaves no garbage, which would be taken for the game's.</summary>
    private VirtualTimer? FindNext()
    {
        VirtualTimer? next = null;
        foreach (var timer in timers)
            next = next?.Due <= timer.Due ? next : timer;
        return next;
    }

    private sealed class VirtualTimer(VirtualClock clock, Action fire) : ITimer
    {
        public long Due { get; set; }

        public long Period { get; private set; }

        public void Fire() => fire();

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock.guard)
            {
                clock.timers.Remove(this);
                if (dueTime == Timeout.InfiniteTimeSpan)
                    return true;
                Due = clock.now + dueTime.Ticks;
                Period = period == Timeout.InfiniteTimeSpan ? 0 : period.Ticks;
                clock.timers.Add(this);
            }

            return true;
        }

        public void Dispose()
        {
            lock (clock.guard)
                clock.timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
