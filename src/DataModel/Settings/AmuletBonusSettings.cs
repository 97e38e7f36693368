/*
 * Tunes the amulet bonus: whether players get it, for how many catches, and the seconds involved.
 * Fields lists the values in stream order for both directions.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class AmuletBonusSettings : Record
{
    public bool AvailableToPlayer { get; set; }

    /// <summary>How many catches the bonus lasts.</summary>
    public int ActivityAmount { get; set; }

    public float CatchAddTimeSec { get; set; }

    protected override void Fields(FieldStream f)
    {
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        ActivityAmount = f.Int32(ActivityAmount);
        CatchAddTimeSec = f.Float32(CatchAddTimeSec);
    }
}
