using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Another player as an opponent.</summary>
public abstract class BaseBattleData : Record
{
    protected BaseBattleData()
    {
    }

    protected BaseBattleData(BaseBattleData other)
    {
        Id = other.Id;
        Nickname = other.Nickname;
        Character_Data_Id = other.Character_Data_Id;
    }

    public long Id { get; set; }

    /// <summary>Encrypted.</summary>
    public byte[]? Nickname { get; set; }

    public long Character_Data_Id { get; set; }

    protected override void Fields(FieldStream f)
    {
        Id = f.Int64(Id);
        Nickname = f.Bytes(Nickname);
        Character_Data_Id = f.Int64(Character_Data_Id);
    }
}
