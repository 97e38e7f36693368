using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>Finds a place for everybody in a team.</summary>
public static class BattleTeamPlacer
{
    private static readonly LogCat Log = new("Battle");

    /// <summary>Both sides have somebody to fight; otherwise the battle must not begin.</summary>
    public static bool CanFight(BattleDesc desc) => HasKnown(desc.PlayerCreatures) && HasKnown(desc.EnemyCreatures);

    /// <summary>In the order in which they arrive. Species that nobody knows stay away.</summary>
    /// <param name="team">Its slots may be empty; its leader counts only among enemies.</param>
    /// <param name="places">Of both sides.</param>
    public static List<PreparedBattleCreatureDesc> Place(BattleSide side, BattleCreatureDesc?[] team, IEnumerable<BattlePlace> places)
    {
        var creatures = team.OfType<BattleCreatureDesc>().ToList();
        var free = places.Where(x => x.side == side).OrderBy(x => x.placeIndex).ToList();
        bool hasLeader = side == BattleSide.Enemy && creatures.Any(x => x.IsLeader);
        var known = creatures.Select(x => (Desc: x, Params: FindParams(x))).Where(x => x.Params != null)
            .Select(x => (x.Desc, Params: x.Params!, Role: RoleOf(x.Desc, x.Params!.Data)))
            .OrderByDescending(x => x.Params.View.viewSize)
            .ToList();
        var placed = new List<PreparedBattleCreatureDesc>(creatures.Count);
        foreach (var role in hasLeader ? [BattleRole.Boss, BattleRole.Minion] : (BattleRole[])[BattleRole.Ranged, BattleRole.Melee])
        {
            foreach (var x in known.Where(x => x.Role == role))
                Put(x.Desc, x.Params, free.Find(place => place.battleRole == role));
        }

        // Whoever has no place of his own takes any, where possible in a column that is still empty.
        foreach (var x in known.Where(x => !placed.Exists(y => y.BattleCrDesc == x.Desc)).ToList())
            Put(x.Desc, x.Params, free.Find(place => !placed.Exists(y => y.Place.battlePlaceType == place.battlePlaceType)) ?? free.FirstOrDefault());
        return placed;

        BattleRole RoleOf(BattleCreatureDesc desc, CreatureData data) =>
            !hasLeader ? data.BattleRole : desc.IsLeader ? BattleRole.Boss : BattleRole.Minion;

        void Put(BattleCreatureDesc desc, CreatureParams parameters, BattlePlace? place)
        {
            if (place == null)
                return;
            free.Remove(place);
            placed.Add(new PreparedBattleCreatureDesc(desc, parameters, place));
        }
    }

    private static bool HasKnown(BattleCreatureDesc?[]? team) => team?.Any(x => x != null && StaticData.S.Creatures.ContainsKey(x.DataRef)) == true;

    private static CreatureParams? FindParams(BattleCreatureDesc desc)
    {
        if (StaticData.S.Creatures.TryGetValue(desc.DataRef, out var species) && GlobalSettings.S.LoadParameters(species) is { } found)
            return found;
        Log.LogError($"Nobody knows species {desc.DataRef}; it stays away from the battle");
        return null;
    }
}
