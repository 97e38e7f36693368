using OrvikClient.Map;

namespace OrvikClient.Data;

/// <summary>Places as the rules count them and as the engine does.</summary>
public static class PositionUtils
{
    public static Vector2 ToEngineVector(this Position2 p) => new((float)p.x, (float)p.y);

    public static Vector2 ToEngineVector(this Position2f p) => new(p.x, p.y);

    public static Position2f ToPosition(this Vector2 vector) => new(vector.X, vector.Y);

    public static GeoCoordinates ToServer(this Coordinates c) => new(c.latitude, c.longitude);

    public static Coordinates ToMapKit(this GeoCoordinates c) => new(c.Latitude, c.Longitude);
}
