using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What a player has won in a season that is over, as his profile keeps it until he claims it.</summary>
[BinSerializable("5b0f4b1e-6d0c-4c55-8f0a-6a3f5c2f8e17")]
public class LeaderboardPrize : LeaderboardPlacesRangeRewardsInfo
{
    public byte Leaderboard { get; set; }

    public int Iteration { get; set; } = -1;

    public int Place { get; set; } = -1;

    protected override void Fields(FieldStream f)
    {
        Leaderboard = f.Byte(Leaderboard);
        Iteration = f.Int32(Iteration);
        Place = f.Int32(Place);
        base.Fields(f);
    }
}
