/*
 * Tunes the long bonuses: who qualifies by sessions and days, and how long the pauses and showings
 * last. Fields passes the values in a fixed order, which is the order in the stream.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class LongBonusesSettings : Record
{
    public bool AvailableToPlayer { get; set; }

    public int MinSessionsCount { get; set; }

    public int MinDaysFromStart { get; set; }

    /// <summary>
    /// A span of seconds rather than one number; MultiplierOnUse is kept apart from it.
    /// </summary>
    public Range CooldownTimeSec { get; set; }

    public Range VisibilityTimeSec { get; set; }

    /// <summary>Stretches the pause after a bonus that was used.</summary>
    public float MultiplierOnUse { get; set; }

    protected override void Fields(FieldStream f)
    {
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MinSessionsCount = f.Int32(MinSessionsCount);
        MinDaysFromStart = f.Int32(MinDaysFromStart);
        CooldownTimeSec = f.Range(CooldownTimeSec);
        VisibilityTimeSec = f.Range(VisibilityTimeSec);
        MultiplierOnUse = f.Float32(MultiplierOnUse);
    }
}
