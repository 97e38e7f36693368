namespace OrvikClient.Platform;

/// <summary>Says yes each time its interval has run out. The first question starts it.</summary>
/// <param name="timeInterval">Seconds of the engine's time.</param>
public sealed class CheckTime(float timeInterval)
{
    private float timeInterval = timeInterval;
    private float? sleepTo;

    private static float Now => Engine.Current.Frame.Time;

    public void ReInit() => sleepTo = Now + timeInterval;

    public void ReInit(float newInterval)
    {
        timeInterval = newInterval;
        ReInit();
    }

    public bool IsTimeReach()
    {
        if (sleepTo == null)
            ReInit();
        if (Now < sleepTo)
            return false;
        ReInit();
        return true;
    }

    public void Debug() => DebugEx.DefaultLog.Log(FormattableString.Invariant($"{Now} {sleepTo ?? -1}"));
}
