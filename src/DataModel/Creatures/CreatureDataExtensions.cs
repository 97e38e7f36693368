/*
 * Answers questions about a species at a given level, star count or number of catches. GetStats
 * works from the raw stat arrays and star presets, and CreatureData.CalculateValues uses it to
 * fill the BattlePower table. GetBattlePower only reads that table and adds the ability bonuses,
 * so the table must be filled first. The checks for automatic catching compare the result of
 * GetAutoCatchingLevel.
 */
namespace RuvAzor.Data;

/// <summary>What a creature is worth at its level, stars and abilities.</summary>
public static class CreatureDataExtensions
{
    /// <summary>
    /// Hands out the species' own array, not a copy, so writing to it would change the species.
    /// </summary>
    public static int[] GetStats(this CreatureData data, CreatureStatsType stats) => stats switch
    {
        CreatureStatsType.Critical => data.Critical,
        CreatureStatsType.Damage => data.Damage,
        CreatureStatsType.Health => data.Health,
        CreatureStatsType.Resist => data.Resist,
        CreatureStatsType.Armor => data.Armor,
        _ => throw new ArgumentOutOfRangeException(nameof(stats), $"Unknown value '{stats}'"),
    };

    /// <summary>The stat at a level, raised by the bonus of the star count once for every star.</summary>
    public static int GetStats(
        this CreatureData data, CreatureStarRatingPresetsSettings starRatingPresets, CreatureStatsType stats, int level, int stars)
    {
        int[] levels = data.GetStats(stats);
        if (levels.Length == 0)
            return 0;
        // Levels count from 1. With the values 100, 120 and 150, levels 0 and 1 give 100, level 2
        // gives 120, and 3 or more gives 150.
        int value = level >= 0 && level < levels.Length ? levels[Math.Max(0, level - 1)] : levels[^1];
        var bonus = stars > 0
            ? starRatingPresets.PresetsMap.GetValueOrDefault(data.StarRatingPresetId)?.GetStarRatingSettings(stars)
            : null;
        float share = (bonus?.GetBonusPercent(stats) ?? 0) / 100;
        // The bonus compounds and is rounded at each star: with a share of 0.1 and two stars, 100
        // goes to 110 and then to 121.
        for (int i = 0; share > 0 && i < stars; i++)
            value += MathEx.RoundToInt(share * value);
        return value;
    }

    public static int GetBattlePower(
        this CreatureData data, int creatureLevel, int stars, int basicAbilityLevel, int additionalAbilityLevel, int ultimateAbilityLevel)
    {
        int[] byStars = AtOrNearest(data.BattlePower, creatureLevel - 1).StarsBattlePower;
        int power = AtOrNearest(byStars, stars);
        // The ability percents are added up and applied once, not compounded. Level 3 of 5 with a
        // top of 20 percent gives 2 / 4 * 20 = 10; level 1 gives nothing.
        float bonusPercent = data.GetAbilityBonus(data.BasicAbility, basicAbilityLevel);
        bonusPercent += data.GetAbilityBonus(data.AdditionalAbility, additionalAbilityLevel);
        bonusPercent += data.GetAbilityBonus(data.UltimateAbility, ultimateAbilityLevel);
        return bonusPercent > 0 ? power + MathEx.RoundToInt(bonusPercent / 100 * power) : power;
    }

    /// <summary>The levels stand in the order of the ability types; a missing one is level 1.</summary>
    public static int GetBattlePower(this CreatureData data, int creatureLevel, int stars, int[] abilityLevels)
    {
        return data.GetBattlePower(creatureLevel, stars, Level(0), Level(1), Level(2));

        int Level(int i) => i < abilityLevels.Length ? abilityLevels[i] : 1;
    }

    /// <summary>
    /// Null when the species lacks that ability; a type outside the three throws.
    /// </summary>
    public static CreatureAbilityData? GetAbility(this CreatureData data, CreatureAbilityType t) => t switch
    {
        CreatureAbilityType.Basic => data.BasicAbility,
        CreatureAbilityType.Additional => data.AdditionalAbility,
        CreatureAbilityType.Ultimate => data.UltimateAbility,
        _ => throw new ArgumentOutOfRangeException(nameof(t), $"Unknonw ability type {t}"),
    };

    /// <summary>The level of automatic catching after so many catches by hand.</summary>
    public static int GetAutoCatchingLevel(this CreatureData data, int count)
    {
        int level = 0;
        int needed = 0;
        foreach (int more in data.AutoCatchingAmount)
        {
            // The amounts are steps, not totals: 5, 10 and 20 set the marks at 5, 15 and 35, so 15
            // catches reach level 2.
            needed += more;
            if (count >= needed)
                level++;
        }

        return level;
    }

    public static bool IsAutoCatchingAvailable(this CreatureData data, int count) => data.GetAutoCatchingLevel(count) > 0;

    public static int GetAutoCatchingHighestLevel(this CreatureData data) => data.AutoCatchingAmount.Length;

    /// <summary>
    /// Without any amounts the highest level is 0, so this is true for any count, while
    /// IsAutoCatchingAvailable stays false.
    /// </summary>
    public static bool IsAutoCatchingMaxLevel(this CreatureData data, int count) =>
        data.GetAutoCatchingLevel(count) >= data.GetAutoCatchingHighestLevel();

    /// <summary>An ability's share of the percent that it adds to the battle power at its highest level.</summary>
    private static float GetAbilityBonus(this CreatureData data, CreatureAbilityData? ability, int level) =>
        ability is { MaxBattlePowerIncreasePercent: > 0 } && level > 1 && data.NumUpgrades > 1
            ? (level - 1) / (data.NumUpgrades - 1f) * ability.MaxBattlePowerIncreasePercent
            : 0;

    /// <summary>
    /// Clamps the index, so levels and stars outside the table use its nearest end; the array must
    /// not be empty.
    /// </summary>
    private static T AtOrNearest<T>(T[] items, int i) => items[MathEx.Clamp(i, 0, items.Length - 1)];
}
