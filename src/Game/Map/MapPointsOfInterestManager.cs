using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>The real places that the map's tiles tell of.</summary>
public static class MapPointsOfInterestManager
{
    /// <summary>The places in the quad with exactly this centre; none when the map knows nothing of it.</summary>
    public static List<MapPointOfInterestGeoData>? GetQuadData(GeoCoordinates quadPosition) => null;
}
