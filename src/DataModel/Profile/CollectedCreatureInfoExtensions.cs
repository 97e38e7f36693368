namespace RuvAzor.Data;

public static class CollectedCreatureInfoExtensions
{
    public static CreatureAbilityInfo? GetAbility(this CollectedCreatureInfo? c, CreatureAbilityType t) =>
        c == null ? null : Array.Find(c.Abilities, x => x.Type == t);

    public static int GetAbilityLevel(this CollectedCreatureInfo? c, CreatureAbilityType t) => c.GetAbility(t)?.Level ?? 0;

    public static int CalcNextLevelCount(this CollectedCreatureInfo? creature, IGameData staticData) =>
        creature != null && staticData.Creatures.TryGetValue(creature.DataRef, out var data)
            ? creature.CalcNextLevelCount(staticData, data)
            : 1;

    /// <summary>
    /// How many creatures of the species the next level takes. Species that are not owned yet count from their base level, and beyond
    /// the last level its price stays.
    /// </summary>
    public static int CalcNextLevelCount(this CollectedCreatureInfo? creature, IGameData staticData, CreatureData data)
    {
        var levels = staticData.CreatureLevels;
        int level = creature is { CollectionState: CreatureCollectionState.Collected } ? creature.Level : data.BaseLevel - 1;
        var row = level >= 0 && level < levels.Length ? levels[level] : levels[^1];
        return row.GetUpgradeLevelData(data.Rarity)?.Creatures ?? 1;
    }
}
