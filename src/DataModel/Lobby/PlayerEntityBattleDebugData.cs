/*
 * Holds battle power, ratings and win and loss counts as plain numbers, with no checks on their
 * range.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8a646cae-71e9-4146-aeb6-ff5237c428c0")]
public class PlayerEntityBattleDebugData : Record
{
    public int Max_Battle_Power { get; set; }

    public int Rating { get; set; }

    public float Win_Rating { get; set; }

    public int Victories_Count { get; set; }

    public int Defeats_Count { get; set; }

    /// <summary>
    /// PlayerEntityDuelistBattleDebugData runs this first, so a field added here moves the duel
    /// fields in its stream too.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        Max_Battle_Power = f.Int32(Max_Battle_Power);
        Rating = f.Int32(Rating);
        Win_Rating = f.Float32(Win_Rating);
        Victories_Count = f.Int32(Victories_Count);
        Defeats_Count = f.Int32(Defeats_Count);
    }
}
