using LibCore.Serialization;

namespace RuvAzor.Data;

public class DuelistBattleData_2_136_4332 : Record
{
    public object? BaseBattleData { get; set; }

    public int Level { get; set; }

    public byte[] Team_Data { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        /* CHECK BaseBattleData: T's own fields, written by T's `Write` directly: no presence flag and no type GUID */
        Level = f.Int32(Level);
        Team_Data = f.Bytes(Team_Data) ?? [];
    }
}
