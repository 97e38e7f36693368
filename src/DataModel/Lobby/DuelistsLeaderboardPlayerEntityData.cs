using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("6dd4e988-9a1f-4d16-903c-5bf003e80c1d")]
public class DuelistsLeaderboardPlayerEntityData : Record, ILeaderboardPlayerEntityData
{
    public long Id { get; set; }

    public DateTime Last_Duelist_Data_Modification_Utc { get; set; }

    public byte[]? Nickname { get; set; }

    public int Duelist_Points { get; set; }

    public int Duel_Victories_Count { get; set; }

    public int Duel_Defeats_Count { get; set; }

    public int GetScore() => Duelist_Points;

    public (int Score, float WinRating, int Battles, long Changed) GetRank() =>
        (Duelist_Points, 0, Duel_Victories_Count + Duel_Defeats_Count, Last_Duelist_Data_Modification_Utc.Ticks);

    protected override void Fields(FieldStream f)
    {
        Id = f.Int64(Id);
        Last_Duelist_Data_Modification_Utc = f.DateTime(Last_Duelist_Data_Modification_Utc);
        Nickname = f.Bytes(Nickname);
        Duelist_Points = f.Int32(Duelist_Points);
        Duel_Victories_Count = f.Int32(Duel_Victories_Count);
        Duel_Defeats_Count = f.Int32(Duel_Defeats_Count);
    }
}
