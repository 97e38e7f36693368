/*
 * Holds the catching price, hit chances and power meter settings of one creature rarity. Rows are
 * keyed by the rarity itself, and Fields moves them through the stream in a fixed order for both
 * directions.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureRarityData : Record
{
    [PrimaryKey]
    public CreatureRarityType Type { get; set; }

    public int CatchingPrice { get; set; }

    /// <summary>The chance in percent at each level of automatic catching, from level 1 on.</summary>
    public int[] AutoCatchingProbability { get; set; } = [];

    public int PowerMeterCreatureHitPoints { get; set; }

    public int CritPercent { get; set; }

    public int SuperCritPercent { get; set; }

    public float PowerMeterTimeSec { get; set; }

    public float PowerMeterCooldownSec { get; set; }

    public override string ToString() => $"[#{Type}]";

    protected override void Fields(FieldStream f)
    {
        Type = f.Enum(Type);
        CatchingPrice = f.Int32(CatchingPrice);
        // The first entry belongs to level 1, so level 3 is at index 2. A missing array becomes
        // empty, which leaves no level with an entry.
        AutoCatchingProbability = f.Int32s(AutoCatchingProbability) ?? [];
        PowerMeterCreatureHitPoints = f.Int32(PowerMeterCreatureHitPoints);
        CritPercent = f.Int32(CritPercent);
        SuperCritPercent = f.Int32(SuperCritPercent);
        PowerMeterTimeSec = f.Float32(PowerMeterTimeSec);
        PowerMeterCooldownSec = f.Float32(PowerMeterCooldownSec);
    }
}
