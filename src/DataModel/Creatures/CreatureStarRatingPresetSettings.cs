/*
 * Describes one star step: the items it requires and a bonus percentage per stat.
 * GetStarRatingSettings of the preset finds the entry by Stars, and GetBonusPercent then picks the
 * percentage for one stat.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One star count: what reaching it takes, and what each stat gains by it.</summary>
public class CreatureStarRatingPresetSettings : Record
{
    public int Stars { get; set; }

    public CreatureStarRatingRequiredItemData[] RequiredItems { get; set; } = [];

    public float HealthBonusPercent { get; set; }

    public float DamageBonusPercent { get; set; }

    public float ArmorBonusPercent { get; set; }

    public float ResistBonusPercent { get; set; }

    public float CriticalBonusPercent { get; set; }

    /// <summary>
    /// Five stats have a bonus of their own. CreatureStatsType.Power has none, so passing it throws
    /// just as an undefined number does; filter it out before looping over the enum.
    /// </summary>
    public float GetBonusPercent(CreatureStatsType stats) => stats switch
    {
        CreatureStatsType.Critical => CriticalBonusPercent,
        CreatureStatsType.Damage => DamageBonusPercent,
        CreatureStatsType.Health => HealthBonusPercent,
        CreatureStatsType.Resist => ResistBonusPercent,
        CreatureStatsType.Armor => ArmorBonusPercent,
        _ => throw new ArgumentOutOfRangeException(nameof(stats), $"Unknown value '{stats}'"),
    };

    protected override void Fields(FieldStream f)
    {
        // Reads and writes share this order, so moving a line changes the stored layout.
        Stars = f.Int32(Stars);
        RequiredItems = f.Array(RequiredItems) ?? [];
        HealthBonusPercent = f.Float32(HealthBonusPercent);
        DamageBonusPercent = f.Float32(DamageBonusPercent);
        ArmorBonusPercent = f.Float32(ArmorBonusPercent);
        ResistBonusPercent = f.Float32(ResistBonusPercent);
        CriticalBonusPercent = f.Float32(CriticalBonusPercent);
    }
}
