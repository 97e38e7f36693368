/*
 * Extends the general battle numbers with separate counts for duels.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("f1543b15-0f65-4bac-bd86-27beaea9b160")]
public class PlayerEntityDuelistBattleDebugData : PlayerEntityBattleDebugData
{
    public int Duel_Victories_Count { get; set; }

    public int Duel_Defeats_Count { get; set; }

    protected override void Fields(FieldStream f)
    {
        // The base fields must come first on both sides, or the duel counts would be read from the
        // wrong place.
        base.Fields(f);
        Duel_Victories_Count = f.Int32(Duel_Victories_Count);
        Duel_Defeats_Count = f.Int32(Duel_Defeats_Count);
    }
}
