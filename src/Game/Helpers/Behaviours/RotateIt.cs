namespace OrvikClient.Helpers;

/// <summary>Turns an object about one of its axes, without end or up to an angle.</summary>
public sealed class RotateIt : Component
{
    private readonly bool autostart = true;
    private readonly Axis axis = Axis.axisZ;
    private readonly float speed = 1;
    private readonly float totalAngle;
    private readonly bool updateWhilePaused;

    [NotCopied]
    private bool isRotating;

    [NotCopied]
    private float angle;

    private Quaternion startRotation = Quaternion.Identity;

    /// <summary>The whole angle has been turned.</summary>
    public event Action<RotateIt>? OnEnd;

    public enum Axis
    {
        /// <summary>Points to the left.</summary>
        axisX = 0,
        axisY = 1,
        axisZ = 2,
    }

    /// <summary>Turns from the first rotation on.</summary>
    public void play()
    {
        if (!isRotating)
            (isRotating, angle) = (true, 0);
    }

    /// <summary>Stays as it is turned.</summary>
    public void stop() => isRotating = false;

    protected override void OnStart()
    {
        startRotation = Node.LocalRotation;
        if (autostart)
            play();
    }

    protected override void OnUpdate()
    {
        if (!isRotating)
            return;
        angle += (updateWhilePaused ? Frame.UnscaledDelta : Frame.Delta) * speed * MathUtils.F_2_PI;
        bool isOver = totalAngle != 0 && (speed > 0 ? angle >= totalAngle : angle <= totalAngle);
        Node.LocalRotation = startRotation * Quaternion.CreateFromAxisAngle(Direction, (isOver ? totalAngle : angle) * Rotation.ToRadians);
        if (!isOver)
            return;
        isRotating = false;
        OnEnd?.Invoke(this);
    }

    private Vector3 Direction => axis switch
    {
        Axis.axisX => -Vector3.UnitX,
        Axis.axisY => Vector3.UnitY,
        _ => Vector3.UnitZ,
    };
}
