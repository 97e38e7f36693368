using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("224272d7-babd-44e8-a4db-c6f3f1405c09")]
public class DuelistPlayerGroupsEntityDebugData : Record
{
    public DuelistBattleData BattleData { get; set; } = new();

    public PlayerEntityDuelistBattleDebugData BattleDebugData { get; set; } = new();

    protected override void Fields(FieldStream f)
    {
        BattleData = f.Inline(BattleData);
        BattleDebugData = f.Inline(BattleDebugData);
    }
}
