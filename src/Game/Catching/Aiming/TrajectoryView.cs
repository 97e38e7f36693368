using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <summary>Draws where a bomb will fly, and where it will land on the ground.</summary>
public sealed class TrajectoryView : Component
{
    private readonly LineRenderer sightLine;
    private readonly int segmentCount = 20;

    /// <summary>Seconds of flight between two points.</summary>
    private readonly float timeStep = 0.05f;

    private readonly SceneObject? groundView;
    private readonly float groundYbias = 0.05f;

    public Vector3 Origin { get; private set; }

    public Vector3 Velocity { get; private set; }

    public Vector3 Gravity { get; private set; }

    public void Show(Vector3 origin, Vector3 vel, Vector3 gravity)
    {
        (Origin, Velocity, Gravity) = (origin, vel, gravity);
        Owner.SetActive(true);
    }

    public void Hide() => Owner.SetActive(false);

    /// <summary>False when there is nothing to draw.</summary>
    public bool BuildPath()
    {
        var segments = sightLine.Points;
        segments.Clear();
        if (Velocity == Vector3.Zero || segmentCount == 0)
            return false;
        segments.Add(Origin);
        var (pull, vel) = (Vector3.Zero, Velocity);
        bool isLanded = false;
        while (segments.Count < segmentCount && !isLanded)
        {
            // The pull itself grows, as for the bombs.
            pull += Gravity * timeStep;
            vel += pull * timeStep;
            var next = segments[^1] + vel * timeStep;
            isLanded = Math3D.SegmentPlaneIntersection(out var crossing, segments[^1], next, Vector3.UnitY, Vector3.Zero);
            segments.Add(isLanded ? crossing : next);
        }

        sightLine.Enabled = true;
        groundView?.SetActive(isLanded);
        groundView?.Node.Position = segments[^1] + Vector3.UnitY * groundYbias;
        return true;
    }

    protected override void OnLateUpdate()
    {
        if (!BuildPath())
            OnDisable();
    }

    protected override void OnDisable()
    {
        sightLine.Enabled = false;
        groundView?.SetActive(false);
    }
}
