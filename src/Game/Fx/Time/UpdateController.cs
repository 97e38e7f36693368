namespace OrvikClient.Fx;

/// <summary>
/// A clock that begins with the engine's time and falls behind by every pause. Whatever runs by it, through a <see cref="TimeProvider"/>
/// or as an <see cref="IClock"/>, pauses together.
/// </summary>
public sealed class UpdateController : Component, IUpdateController
{
    private bool isPaused;

    public event PauseChangedEvent? OnPauseChanged;

    public bool IsPaused
    {
        get => isPaused;
        set
        {
            if (isPaused == value || ForbidPause)
                return;
            isPaused = value;
            OnPauseChanged?.Invoke(value);
        }
    }

    /// <summary>Keeps it as it is, running or paused.</summary>
    public bool ForbidPause { get; set; }

    public float Time { get; set; }

    public float DeltaTime => isPaused ? 0 : Frame.Delta;

    protected override void OnEnable() => Time = Frame.Time;

    protected override void OnUpdate() => Time += DeltaTime;

    protected override void OnDestroy() => OnPauseChanged = null;
}
