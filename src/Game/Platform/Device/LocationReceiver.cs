using LibCore.Running;

namespace OrvikClient.Platform;

/// <summary>
/// Stands in for a position receiver, which a desktop computer hasn't got. It is off until the player agrees to switch it on, and lies where
/// it is put; the debug overlay and scripts carry it about.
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
