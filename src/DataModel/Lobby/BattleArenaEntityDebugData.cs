using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("a641fbdd-560c-4238-9565-92c497104ccf")]
public class BattleArenaEntityDebugData : Record
{
    public PlayerEntityBattleData BattleData { get; set; } = new();

    public PlayerEntityBattleDebugData BattleDebugData { get; set; } = new();

    protected override void Fields(FieldStream f)
    {
        BattleData = f.Inline(BattleData);
        BattleDebugData = f.Inline(BattleDebugData);
    }
}
