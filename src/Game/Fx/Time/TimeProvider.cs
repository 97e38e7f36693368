namespace OrvikClient.Fx;

/// <summary>The time of one object: that of the clock it is bound to, or the engine's while there is none.</summary>
public sealed class TimeProvider : Component, IClock
{
    private IUpdateController? controller;

    public event PauseChangedEvent? OnPauseChanged;

    public IUpdateController? Controller
    {
        get => controller;
        set
        {
            if (controller == value)
                return;
            bool wasPaused = IsPaused;
            if (controller != null)
                controller.OnPauseChanged -= Relay;
            controller = value;
            if (controller != null)
                controller.OnPauseChanged += Relay;
            if (IsPaused != wasPaused)
                Relay(IsPaused);
        }
    }

    public bool IsPaused => controller?.IsPaused ?? false;

    public float DeltaTime => controller?.DeltaTime ?? Frame.Delta;

    public float Time => controller?.Time ?? Frame.Time;

    /// <summary>For routines: so many seconds of this time, beginning now.</summary>
    public WaitForSecondsInstruction WaitForSeconds(float seconds) => new(this, seconds);

    /// <summary>Listeners may have missed something while the object was away.</summary>
    protected override void OnEnable() => Relay(IsPaused);

    protected override void OnDestroy()
    {
        // The clock may live on; it must not keep this object.
        OnPauseChanged = null;
        Controller = null;
    }

    private void Relay(bool isPaused) => OnPauseChanged?.Invoke(isPaused);

    public sealed class WaitForSecondsInstruction(TimeProvider timeline, float seconds) : IWait
    {
        private readonly float start = timeline.Time;

        public bool KeepWaiting => timeline.Time < start + seconds;
    }
}
