namespace SceneEngine;

/// <summary>Seconds on a clock. A routine that goes on for ever can wait for the same one again and again, and leaves no garbage.</summary>
public sealed class Pause(IClock clock) : IWait
{
    private float until;

    public bool KeepWaiting => clock.Time < until;

    /// <summary>Begins now.</summary>
    public Pause For(float seconds)
    {
        until = clock.Time + seconds;
        return this;
    }
}
