using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("cefa2e4b-84a3-4dde-b167-27aa85407a62")]
public class GladiatorArenaLeaderboardPlayerEntityData : Record, ILeaderboardPlayerEntityData
{
    public long Id { get; set; }

    public DateTime Last_Gladiator_Arena_Data_Modification_Utc { get; set; }

    public byte[]? Nickname { get; set; }

    public int Gladiator_Points { get; set; }

    public int GetScore() => Gladiator_Points;

    public (int Score, float WinRating, int Battles, long Changed) GetRank() =>
        (Gladiator_Points, 0, 0, Last_Gladiator_Arena_Data_Modification_Utc.Ticks);

    protected override void Fields(FieldStream f)
    {
        Id = f.Int64(Id);
        Last_Gladiator_Arena_Data_Modification_Utc = f.DateTime(Last_Gladiator_Arena_Data_Modification_Utc);
        Nickname = f.Bytes(Nickname);
        Gladiator_Points = f.Int32(Gladiator_Points);
    }
}
