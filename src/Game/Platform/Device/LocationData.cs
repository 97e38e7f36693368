namespace OrvikClient.Platform;

/// <summary>One fix of the position receiver: degrees, metres, and seconds of the receiver's clock.</summary>
public readonly record struct LocationData(double latitude, double longitude, double altitude, float horizontalAccuracy, double timestamp)
{
    public bool IsDefault() => latitude == 0 && longitude == 0 && altitude == 0;
}
