using System.Diagnostics.CodeAnalysis;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Epic and legendary creatures used to have 20 levels; now they begin at their species' own and have as many as it says.</summary>
internal static class CreatureLevelsV2
{
    private const float OldLevels = 20;

    public static bool NeedsLevelsV2(this long dataRef, [NotNullWhen(true)] out CreatureData? species) =>
        StaticData.S.Creatures.TryGetValue(dataRef, out species) && species.Rarity is CreatureRarityType.Epic or CreatureRarityType.Legendary;

    public static int ToLevelV2(this CreatureData species, int level) =>
        MathEx.FloorToInt(MathEx.Lerp(species.BaseLevel, species.BaseLevel + species.NumUpgrades - 1, level / OldLevels));

    public static void ToLevelsV2(this CreatureData species, CreatureAbilityInfo[] abilities)
    {
        foreach (var ability in abilities.Where(x => x.Level > 0))
            ability.Level = species.ToLevelV2(ability.Level);
    }
}
