namespace SceneEngine;

/// <summary>What a routine can wait for: <c>yield return Wait.Seconds(2);</c></summary>
public static class Wait
{
    /// <summary>Until this frame has been drawn.</summary>
    public static readonly object EndOfFrame = new();

    /// <summary>Scaled seconds.</summary>
    public static IWait Seconds(float seconds) => Seconds(seconds, Engine.Current.Frame);

    /// <summary>Seconds on a clock that can be paused.</summary>
    public static IWait Seconds(float seconds, IClock clock) => new Pause(clock).For(seconds);

    /// <summary>Seconds by the real clock.</summary>
    public static IWait RealSeconds(float seconds)
    {
        var frame = Engine.Current.Frame;
        double until = frame.RealTime + seconds;
        return new Condition(() => frame.RealTime < until);
    }

    public static IWait Until(Func<bool> condition) => new Condition(() => !condition());

    public static IWait While(Func<bool> condition) => new Condition(condition);

    private sealed class Condition(Func<bool> keepWaiting) : IWait
    {
        public bool KeepWaiting => keepWaiting();
    }
}
