using MapKit;
using OrvikClient.Data;

namespace OrvikClient.Map;

/// <summary>Where the position comes from; what all sources share.</summary>
public abstract class BaseLocationManager : Component
{
    private const int MostSamples = 10;
    private const float WalkSpeed = 0.5f;
    private const float RunSpeed = 3;

    protected static readonly LogCat Log = new("Map");

    /// <summary>Metres: a fix that may be off by so much is ignored.</summary>
    protected readonly float minimalAccuracy = 70;

    /// <summary>Metres: a fix at least as good counts as found.</summary>
    protected readonly float desiredAccuracy = 70;

    private readonly float worldScale = 1;
    private readonly List<Coordinates> lastLocations = new(16);
    private bool locationUpdateEnabled;

    /// <summary>There is a new origin.</summary>
    public event Action<Coordinates>? onOriginSet;

    public event Action<Coordinates>? onLocationChanged;

    public event Action<MotionState>? OnMotionStateChanged;

    /// <summary>The last accepted position.</summary>
    public Coordinates? currentLocation { get; protected set; }

    /// <summary>The middle of the map's tile where the last jump ended.</summary>
    public Coordinates? worldOrigin { get; private set; }

    public bool IsOriginSet { get; set; }

    public MotionState currentMotionState { get; private set; }

    /// <summary>Metres a second.</summary>
    public float currentSpeed { get; private set; }

    /// <summary>Changes of the position are passed on; switched on, the present one is at once.</summary>
    public bool LocationUpdateEnabled
    {
        get => locationUpdateEnabled;
        set
        {
            if (locationUpdateEnabled == value)
                return;
            locationUpdateEnabled = value;
            DoLocationChanged();
        }
    }

    public void SetOrigin(Coordinates coords)
    {
        Log.Log(FormattableString.Invariant($"set origin {coords} worldScale={worldScale:0.000}"));
        IsOriginSet = true;
        var tile = GridPoint.Of(coords.ToServer()).Tile;
        worldOrigin = new GridPoint(tile.X + 0.5, tile.Y + 0.5).OnGlobe.ToMapKit();
        onOriginSet?.Invoke(worldOrigin);
    }

    protected void DoLocationChanged()
    {
        if (locationUpdateEnabled && IsOriginSet && currentLocation != null)
            onLocationChanged?.Invoke(currentLocation);
    }

    /// <summary>Tells from the last fixes whether the player stands, walks or runs.</summary>
    protected void CheckMotionState(Coordinates fix)
    {
        var state = MotionState.Idle;
        if (lastLocations is not [.., var last] || last != fix)
        {
            lastLocations.Add(fix);
            if (lastLocations.Count > MostSamples)
                lastLocations.RemoveAt(0);
            currentSpeed = EstimateSpeed();
            state = currentSpeed < WalkSpeed ? MotionState.Idle : currentSpeed < RunSpeed ? MotionState.Walk : MotionState.Run;
        }

        if (state == currentMotionState)
            return;
        currentMotionState = state;
        OnMotionStateChanged?.Invoke(state);
    }

    private float EstimateSpeed()
    {
        double seconds = lastLocations[^1].timestampLastUpdate - lastLocations[0].timestampLastUpdate;
        float way = lastLocations.Zip(lastLocations.Skip(1), (a, b) => a.DistanceFromPoint(b)).Sum();
        return seconds > 0 ? (float)(way / seconds) : 0;
    }
}
