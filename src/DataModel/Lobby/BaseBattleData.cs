using LibCore.Serialization;

namespace RuvAzor.Data;

public class BaseBattleData : Record
{
    public long Id { get; set; }

    public byte[] Nickname { get; set; } = [];

    public long Character_Data_Id { get; set; }

    protected override void Fields(FieldStream f)
    {
        Id = f.Int64(Id);
        Nickname = f.Bytes(Nickname) ?? [];
        Character_Data_Id = f.Int64(Character_Data_Id);
    }
}
