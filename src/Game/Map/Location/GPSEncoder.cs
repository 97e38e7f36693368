namespace OrvikClient.Map;

/// <summary>Places on the globe as points of the scene's ground, and back: x is east, z north, in metres from the plane's movable origin.</summary>
public static class GPSEncoder
{
    public static Vector3 GPSToUCS(GeoCoordinates gps)
    {
        var point = gps.ToVector2();
        return new Vector3((float)point.x, 0, (float)point.y);
    }

    public static GeoCoordinates UCSToGPS(Vector3 position) => new Position2(position.X, position.Z).ToGlobal();

    /// <summary>The scene's zero point on the whole plane.</summary>
    public static Position2 GetLocalOrigin() => GeoTypesExtensions.LocalSpaceOffset;
}
