using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("76696c76-8d13-4c9a-a455-6f225293aac8")]
public class LeaderboardPlayerEntityDetailsData : Record
{
    public int Level { get; set; }

    public long Character_Data_Id { get; set; }

    public float Damage_Upgrade { get; set; }

    public float Catching_Time_Upgrade { get; set; }

    public float Catching_Distance_Upgrade { get; set; }

    public float Chest_Distance_Upgrade { get; set; }

    public byte[]? Team_Data { get; set; }

    protected override void Fields(FieldStream f)
    {
        Level = f.Int32(Level);
        Character_Data_Id = f.Int64(Character_Data_Id);
        Damage_Upgrade = f.Float32(Damage_Upgrade);
        Catching_Time_Upgrade = f.Float32(Catching_Time_Upgrade);
        Catching_Distance_Upgrade = f.Float32(Catching_Distance_Upgrade);
        Chest_Distance_Upgrade = f.Float32(Chest_Distance_Upgrade);
        Team_Data = f.Bytes(Team_Data);
    }
}
