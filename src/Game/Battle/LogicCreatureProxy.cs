using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>A species at some level and with some stars, outside of a battle.</summary>
public sealed class LogicCreatureProxy(CreatureData data, CreatureStarRatingPresetsSettings starRatingPresets, int level, int stars) : ILogicCreature
{
    public int Resist { get; } = data.GetStats(starRatingPresets, CreatureStatsType.Resist, level, stars);

    public int Armor { get; } = data.GetStats(starRatingPresets, CreatureStatsType.Armor, level, stars);

    public float BaseDamage { get; } = data.GetStats(starRatingPresets, CreatureStatsType.Damage, level, stars);

    public float Critical { get; } = data.GetStats(starRatingPresets, CreatureStatsType.Critical, level, stars);
}
