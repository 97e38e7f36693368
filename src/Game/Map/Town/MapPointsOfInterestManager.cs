using System.Collections.Frozen;
using LibCore.Running;
using MapKit;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>The real places that the map's tiles tell of, for the rules. What was learnt once holds until a tile tells something else.</summary>
public static class MapPointsOfInterestManager
{
    private static readonly PerGame<Registry> Own = new(static () => new Registry());

    private static readonly FrozenDictionary<string, PointOfInterestType> Kinds = Enum.GetValues<PointOfInterestType>()
        .Where(x => x is not (PointOfInterestType.ANY_UNUSED_TYPE or PointOfInterestType.UNDEFINED))
        .ToFrozenDictionary(x => x.ToString(), StringComparer.OrdinalIgnoreCase);

    /// <summary>Takes over what a new tile tells. Quads are made anew when it isn't what it told before: then it has other streets.</summary>
    public static void RegisterQuadData(MapTile tile)
    {
        var (registry, places) = (Own.Value, tile.PointsOfInterest.Where(x => Kinds.ContainsKey(x.Kind)).Select(x => (Kinds[x.Kind], x.Place.OnGlobe)).ToArray());
        if (registry.Tiles.TryGetValue(tile.Id, out var before) && !before.SequenceEqual(places))
            registry.Quads.Clear();
        registry.Tiles[tile.Id] = places;
    }

    /// <summary>What the rules call a kind of the map's source; none when they don't know it.</summary>
    public static PointOfInterestType? FindType(string kind) => Kinds.TryGetValue(kind, out var type) ? type : null;

    public static bool ContainsQuadData(GeoCoordinates quadPosition) => GetQuadData(quadPosition) != null;

    /// <summary>The places of a quad of the rules' map; none before all of its ground is known, so that the same ground always has the same places.</summary>
    public static List<MapPointOfInterestGeoData>? GetQuadData(GeoCoordinates quadPosition)
    {
        var registry = Own.Value;
        if (registry.Quads.TryGetValue(quadPosition, out var known))
            return known;
        var found = new List<(PointOfInterestType, GeoCoordinates)>();
        foreach (var tile in TilesUnder(quadPosition))
        {
            if (!registry.Tiles.TryGetValue(tile, out var places))
                return null;
            found.AddRange(places);
        }

        return registry.Quads[quadPosition] = QuadPlaces.Choose(quadPosition, found);
    }

    private static IEnumerable<TileId> TilesUnder(GeoCoordinates quadPosition)
    {
        var middle = GeoTypesExtensions.Projection.ToPlane(quadPosition);
        double half = StaticData.S.Settings.MapGeneration.QuadSizeMeters / 2.0;
        TileId first = GridPoint.Of(middle + new Position2(-half, half)).Tile, last = GridPoint.Of(middle + new Position2(half, -half)).Tile;
        for (int south = 0; south <= last.Y - first.Y; south++)
        {
            // Also across the date line, where the numbers begin anew.
            for (int east = 0; east <= last.X - first.X; east++)
                yield return first.Neighbour(east, south);
        }
    }

    private sealed class Registry
    {
        public Dictionary<TileId, (PointOfInterestType Kind, GeoCoordinates Place)[]> Tiles { get; } = [];

        public Dictionary<GeoCoordinates, List<MapPointOfInterestGeoData>> Quads { get; } = [];
    }
}
