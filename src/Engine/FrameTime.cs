namespace SceneEngine;

/// <summary>
/// The times of the current frame, and waiting for another one. The four kinds of time of the game: scaled (<see cref="Time"/>), unscaled
/// (<see cref="UnscaledTime"/>), the pausable clocks of a scene (<see cref="IClock"/>), and the rules' own clock, which is not the engine's.
/// </summary>
public sealed class FrameTime : IClock
{
    private readonly TimeProvider clock;
    private readonly long start;
    private readonly ContinuationList next = new();
    private readonly ContinuationList end = new();
    private double time;
    private double unscaledTime;

    internal FrameTime(TimeProvider clock)
    {
        this.clock = clock;
        Unscaled = new UnscaledClock(this);
        start = clock.GetTimestamp();
    }

    /// <summary>How fast scaled time runs; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Scaled seconds that this frame lasts.</summary>
    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>Scaled seconds since the start; stands still during a frame.</summary>
    public float Time => (float)time;

    /// <summary>Seconds of frames since the start, whatever the scale.</summary>
    public float UnscaledTime => (float)unscaledTime;

    /// <summary>Seconds since the start by the real clock, which also runs during a frame.</summary>
    public double RealTime => clock.GetElapsedTime(start).TotalSeconds;

    /// <summary>How many frames have begun.</summary>
    public int Count { get; private set; }

    /// <summary>For what goes on while scaled time stands still.</summary>
    public IClock Unscaled { get; }

    float IClock.Time => Time;

    float IClock.DeltaTime => Delta;

    bool IClock.IsPaused => false;

    /// <summary><c>await Frame.Next()</c> goes on in the next frame, after its updates.</summary>
    public FrameAwaitable Next() => new(next);

    /// <summary><c>await Frame.End()</c> goes on when this frame has been drawn.</summary>
    public FrameAwaitable End() => new(end);

    /// <summary>Waits scaled seconds of frames.</summary>
    public async Task Delay(float seconds, CancellationToken cancel = default)
    {
        double until = time + seconds;
        while (time < until)
        {
            cancel.ThrowIfCancellationRequested();
            await Next();
        }

        cancel.ThrowIfCancellationRequested();
    }

    internal void Begin(float seconds)
    {
        Count++;
        UnscaledDelta = seconds;
        Delta = seconds * Scale;
        unscaledTime += UnscaledDelta;
        time += Delta;
    }

    internal void ResumeNext() => next.Resume();

    internal void ResumeEnd() => end.Resume();

    private sealed class UnscaledClock(FrameTime frame) : IClock
    {
        public float Time => frame.UnscaledTime;

        public float DeltaTime => frame.UnscaledDelta;

        public bool IsPaused => false;
    }
}
