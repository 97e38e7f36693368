/*
 * Checks the size of the point grid, then each map group alone, then the groups of each layer
 * together at each player level.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A map group without a time of day never appears; all groups of a layer together must fit into one square.</summary>
public sealed class GroupsOpen : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var grid = content.Data.Settings.MapGeneration;
        // With 10 cells of 20 m the grid takes 200 m; a square of 250 m with a border of 10 m
        // leaves 210, so it fits.
        if (grid.GridCount * grid.MinDistance > grid.QuadSizeMeters - (4 * grid.BorderSafeArea))
            yield return new Fault(content.Data.Settings, "the grid is wider than its square: points would leave it");
        foreach (var mapGroup in content.Data.MapGroups.Values)
        {
            if (mapGroup.ActivePeriodData.Length == 0)
                yield return new Fault(mapGroup, "has no active period");
            if (mapGroup.PointCount < 1)
                yield return new Fault(mapGroup, "places nothing");
            if (mapGroup.GenerationType == GroupGenerationType.NearPlayer && mapGroup.MaxDistanceFromPlayer <= mapGroup.MinDistanceFromPlayer)
                yield return new Fault(mapGroup, "has no distance from the player");
        }

        for (int level = 1; level <= content.Data.PlayerLevels.Length; level++)
        {
            // Active periods play no part here: groups open at different hours are still added up.
            foreach (var layer in content.Data.MapGroups.Values.Where(x => x.IsVisibleByLevel(level)).GroupBy(x => x.MapLayer))
            {
                // The division drops the remainder: a GridCount of 5 gives 25 cells and a limit of
                // 12 points, so 13 are reported.
                if (layer.Sum(x => x.PointCount) > grid.GridCount * grid.GridCount / 2)
                    yield return new Fault(layer.First(), $"the groups of {layer.Key} fill more than half the grid at level {level}");
            }
        }
    }
}
