using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>
/// Chooses a quad's places of interest from all that a map knows there. The choice hangs on the places alone and not on the order in which
/// the map tells them, so the same ground has the same places at every visit.
/// </summary>
public static class QuadPlaces
{
    public static List<MapPointOfInterestGeoData> Choose(
        GeoCoordinates quadPosition, IEnumerable<(PointOfInterestType Kind, GeoCoordinates Place)> found)
    {
        var settings = StaticData.S.Settings.MapGeneration;
        var chosen = new List<MapPointOfInterestGeoData>();
        foreach (var place in found.Select(x => Describe(x.Kind, x.Place, quadPosition)).OfType<MapPointOfInterestGeoData>()
            .OrderBy(x => x.LogicalType == PointOfInterestType.ANY_UNUSED_TYPE).ThenBy(Rank))
        {
            if (chosen.Count == settings.MaxPointsOfInterestPerQuad)
                break;
            if (chosen.TrueForAll(x => HasRoomBeside(x, place, settings.MinPointsOfInterestDistance)))
                chosen.Add(place);
        }

        return chosen;
    }

    /// <summary>Kinds that the game makes nothing of are left out, and so is the ground of other quads.</summary>
    private static MapPointOfInterestGeoData? Describe(PointOfInterestType kind, GeoCoordinates place, GeoCoordinates quadPosition) =>
        MapQuad.CentreAt(place) == quadPosition
        && StaticData.S.GetPOIData(kind, out bool isUnusedType, allowUnusedTypeProcessing: true) is { AvailableToPlayer: true } data
            ? new(kind, isUnusedType ? PointOfInterestType.ANY_UNUSED_TYPE : kind, data, quadPosition, place)
            : null;

    /// <summary>Spreads the chosen ones over the quad. Two tiles may tell the same place some millimetres apart.</summary>
    private static uint Rank(MapPointOfInterestGeoData place)
    {
        var point = GeoTypesExtensions.Projection.ToPlane(place.Coordinates);
        return StableHash.Of((long)Math.Round(point.x), (long)Math.Round(point.y));
    }

    /// <summary>Places that the game treats alike want more room between them.</summary>
    private static bool HasRoomBeside(MapPointOfInterestGeoData other, MapPointOfInterestGeoData place, int minDistance)
    {
        double distance = other.Coordinates.DistanceTo(place.Coordinates);
        return distance >= minDistance && (other.LogicalType != place.LogicalType || distance >= place.Data.MinDistanceBetweenObjects);
    }
}
