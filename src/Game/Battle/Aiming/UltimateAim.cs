namespace OrvikClient.Battle;

/// <summary>
/// Whom an ultimate ability strikes that is aimed somewhere: the candidate whose place is nearest and, where it strikes several, its neighbours.
/// </summary>
public sealed class UltimateAim(BattleCreature owner, IReadOnlyList<BattleCreature> candidates)
{
    /// <summary>Two are struck: the one in the middle has two neighbours, and luck decides once for all of the aiming.</summary>
    private readonly Dictionary<BattleCreature, BattleCreature> drawn = [];

    /// <returns>From left to right; none when nobody is left.</returns>
    public BattleCreature[] Choose(Vector3 point)
    {
        var nearest = candidates.Where(static x => x.IsAlive).OrderBy(x => Vector3.Distance(point, x.Place!.Node.Position)).ToList();
        if (nearest.Count == 0)
            return [];
        var aimed = nearest[0];
        var row = owner.Fight.Model.GetPlayer(aimed.Side).Creatures;
        nearest.RemoveAll(x => x == aimed || !row.Contains(x));
        var others = FindOthers(aimed, nearest);
        return [.. row.Where(x => x == aimed || others.Contains(x))];
    }

    private List<BattleCreature> FindOthers(BattleCreature aimed, List<BattleCreature> neighbours)
    {
        int count = owner.UltimateAbility!.Data.TargetCount - 1;
        if (count < 1 || neighbours.Count == 0)
            return [];
        if (aimed.Place!.battlePlaceType != BattlePlaceType.Center)
            return [neighbours[0]];
        if (count > 1)
            return neighbours.GetRange(0, Math.Min(count, neighbours.Count));
        if (!drawn.TryGetValue(aimed, out var one) || !neighbours.Contains(one))
            drawn[aimed] = one = neighbours[Engine.Current.Luck.Next(neighbours.Count)];
        return [one];
    }
}
