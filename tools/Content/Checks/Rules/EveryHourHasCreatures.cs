/*
 * Tries each pair of player level and hour, and reports those for which no local group of
 * creatures on the ground is open.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>At every hour and level something is there to be caught on the ground.</summary>
public sealed class EveryHourHasCreatures : IContentCheck
{
    /// <summary>
    /// One group must meet all conditions by itself, with at least 2 points. Each hour is judged by
    /// its half hour, from 0:30 to 23:30.
    /// </summary>
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from level in Enumerable.Range(1, content.Data.PlayerLevels.Length)
        from hour in Enumerable.Range(0, 24)
        let time = new TimeSpan(hour, 30, 0)
        where !content.Data.MapGroups.Values.Any(x => x is { MapLayer: MapLayerType.Ground, Type: GroupContentType.Creatures, GenerationType: GroupGenerationType.Local, PointCount: > 1 }
            && x.IsVisibleByLevel(level) && Array.Exists(x.ActivePeriodData, p => p.IsContains(time)))
        select new Fault(content.Data.MapGroups.Values.First(), $"no creatures on the ground at level {level}, {hour}:30");
}
