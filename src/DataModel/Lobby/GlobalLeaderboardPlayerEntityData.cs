using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("4005bffc-77d1-458b-9007-93e17f944025")]
public class GlobalLeaderboardPlayerEntityData : Record, ILeaderboardPlayerEntityData
{
    public long Id { get; set; }

    public DateTime Last_Ranked_Data_Modification_Utc { get; set; }

    public byte[]? Nickname { get; set; }

    public int Rating { get; set; }

    public float Win_Rating { get; set; }

    public int Victories_Count { get; set; }

    public int Defeats_Count { get; set; }

    public int GetScore() => Rating;

    public (int Score, float WinRating, int Battles, long Changed) GetRank() =>
        (Rating, Win_Rating, Victories_Count + Defeats_Count, Last_Ranked_Data_Modification_Utc.Ticks);

    protected override void Fields(FieldStream f)
    {
        Id = f.Int64(Id);
        Last_Ranked_Data_Modification_Utc = f.DateTime(Last_Ranked_Data_Modification_Utc);
        Nickname = f.Bytes(Nickname);
        Rating = f.Int32(Rating);
        Win_Rating = f.Float32(Win_Rating);
        Victories_Count = f.Int32(Victories_Count);
        Defeats_Count = f.Int32(Defeats_Count);
    }
}
