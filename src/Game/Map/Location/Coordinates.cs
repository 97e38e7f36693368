using OrvikClient.Data;

namespace OrvikClient.Map;

/// <summary>A place of the map with the time it was found at. Two of them are equal when the places are.</summary>
/// <param name="latitude">Degrees.</param>
/// <param name="longitude">Degrees.</param>
/// <param name="altitude">Metres; the height in the scene.</param>
/// <param name="timestampLastUpdate">Seconds since 1970.</param>
public sealed record Coordinates(double latitude, double longitude, double altitude = 0, double timestampLastUpdate = 0)
{
    /// <summary>The place at the scene's zero point.</summary>
    public static Coordinates getWorldOrigin() => convertVectorToCoordinates(Vector3.Zero);

    public static Coordinates convertVectorToCoordinates(Vector3 vector) => GPSEncoder.UCSToGPS(vector).ToMapKit() with { altitude = vector.Y };

    public Vector3 convertCoordinateToVector() => convertCoordinateToVector((float)altitude);

    /// <summary>Where the place lies in the scene now, at a height.</summary>
    public Vector3 convertCoordinateToVector(float y) => GPSEncoder.GPSToUCS(this.ToServer()) with { Y = y };

    /// <summary>In metres of the scene.</summary>
    public float DistanceFromPoint(Coordinates pt) => Vector3.Distance(convertCoordinateToVector(), pt.convertCoordinateToVector());

    public bool Equals(Coordinates? other) => other != null && (latitude, longitude, altitude) == (other.latitude, other.longitude, other.altitude);

    public override int GetHashCode() => HashCode.Combine(latitude, longitude, altitude);

    public override string ToString() => FormattableString.Invariant($"{latitude:0.000000}/{longitude:0.000000}");
}
