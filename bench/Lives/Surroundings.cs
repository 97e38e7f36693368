using RuvAzor.Host;
using TestBed;

namespace Bench.Lives;

/// <summary>What the player sees on the map, and how far it is.</summary>
internal sealed class Surroundings(MemorySystemData device)
{
    /// <summary>In metres; further away the player only looks for somebody to fight.</summary>
    public const double Sight = 150;

    public static IEnumerable<(T Item, Position2 Place)> Find<T>(Func<MapQuadDynamicInfo, IEnumerable<T>> items)
        where T : MapItemInfo =>
        from quad in Server.S.Map.AllQuads
        let centre = quad.Position.ToVector2()
        from item in items(quad.Dynamic)
        select (item, centre + new Position2(item.Position.x, item.Position.y));

    public (T Item, Position2 Place)? FindNearest<T>(Func<MapQuadDynamicInfo, IEnumerable<T>> items)
        where T : MapItemInfo
    {
        var near = Find(items).Where(x => DistanceTo(x.Place) < 2 * Sight).ToList();
        return near.Count == 0 ? null : near.MinBy(x => DistanceTo(x.Place));
    }

    public double DistanceTo(Position2 place) => (place - device.LastPlayerPosition!.Value.ToVector2()).Length;
}
