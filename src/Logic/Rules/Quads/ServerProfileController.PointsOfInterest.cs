using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>
    /// Takes over real places that the map has found; true when something has changed. Places it no longer finds stay, unless it finds none of them:
    /// then they belong to other streets.
    /// </summary>
    private static bool UpdatePointsOfInterestForQuad(MapQuad quad, List<MapPointOfInterestGeoData>? data)
    {
        if (data.IsEmpty())
            return false;

        var places = quad.Dynamic.PointsOfInterest;
        bool isSameMap = places.Exists(x => data.Exists(found => x.GeoPosition.DistanceToSq(found.Coordinates) < 1));
        bool hasChanged = RemovePointsOfInterest(quad, x => !isSameMap || !IsValidPointsOfInterest(x)) > 0;

        var centre = quad.Position.ToVector2f();
        int minDistance = StaticData.S.Settings.MapGeneration.MinPointsOfInterestDistance;
        foreach (var found in data)
        {
            if (places.Exists(x => x.GeoPosition.DistanceToSq(found.Coordinates) < minDistance * minDistance))
                continue;
            var place = new MapPointOfInterestInfo
            {
                Id = ServerMap.S.GetNextId(),
                QuadId = quad.Id,
                PositionIndex = -1,
                Position = found.Coordinates.ToVector2f() - centre,
                GeoPosition = found.Coordinates,
                Type = found.ActualType,
            };
            place.occupiedGridPositionIndexes = TakePointsAround(quad, place.Position);
            places.Add(place);
            hasChanged = true;
        }

        return hasChanged;
    }

    private static int RemovePointsOfInterest(MapQuad? quad, Predicate<MapPointOfInterestInfo> predicate) =>
        quad?.Dynamic.PointsOfInterest.RemoveAll(x =>
        {
            if (!predicate(x))
                return false;
            x.occupiedGridPositionIndexes.ForEach(point => quad.Dynamic.UsedPoints[point] = false);
            return true;
        }) ?? 0;

    private static bool IsValidPointsOfInterest(MapPointOfInterestInfo info) =>
        StaticData.S.GetPOIData(info.Type, allowUnusedTypeProcessing: true)?.AvailableToPlayer == true;

    /// <summary>Nothing else shall stand on a place.</summary>
    private static List<int> TakePointsAround(MapQuad quad, Position2f position)
    {
        int distance = StaticData.S.Settings.MapGeneration.MinDistance;
        bool[] used = quad.Dynamic.UsedPoints;
        var taken = new List<int>();
        for (int i = 0; i < used.Length; i++)
        {
            if (used[i] || (quad.Static.Points[i] - position).LengthSq > distance * distance)
                continue;
            used[i] = true;
            taken.Add(i);
        }

        return taken;
    }
}
