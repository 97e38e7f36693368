using LibCore.Running;

namespace OrvikClient.Platform;

/// <summary>
/// Stands in for a position receiver, which a desktop computer hasn't got: it is off, and the player says himself where he is. Whoever has one
/// switches it on here and carries it about.
/// </summary>
public sealed class LocationReceiver
{
    private static readonly PerGame<LocationReceiver> Own = new(() => new LocationReceiver());

    private LocationReceiver()
    {
    }

    public static LocationReceiver S => Own.Value;

    public bool IsOn { get; set; }

    public GeoCoordinates Position { get; set; } = new(52.521123, 13.409396);

    /// <summary>Metres that its fixes may be off.</summary>
    public float Accuracy { get; set; } = 5;
}
