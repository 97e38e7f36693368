using OrvikClient.Map;

namespace OrvikClient.Data;

/// <summary>Places as the rules count them and as the engine does.</summary>
public static class PositionUtils
{
    public static Vector2 ToEngineVector(this Position2 p) => new((float)p.x, (float)p.y);

    public static Vector2 ToEngineVector(this Position2f p) => new(p.x, p.y);

    public static Position2f ToPosition(this Vector2 vector) => new(vector.X, vector.Y);

    /// <summary>Where a point of the scene lies, also when the scene's zero point has moved.</summary>
    public static Position2 ToWholePlane(this Vector3 point) => new Position2(point.X, point.Z).ToWholePlane();

    public static GeoCoordinates ToServer(this Coordinates c) => new(c.latitude, c.longitude);

    public static Coordinates ToMapKit(this GeoCoordinates c) => new(c.Latitude, c.Longitude);
}
