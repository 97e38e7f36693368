using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>What a player has won in a season.</summary>
internal sealed record Prize(LeaderboardTypes Board, byte[] Block, bool IsClaimed)
{
    /// <summary>The prize as the player's profile keeps it until he claims it.</summary>
    public static byte[] NewBlock(LeaderboardTypes board, int iteration, int place, LeaderboardPlacesRangeRewardsInfo rewards)
    {
        var bytes = new MemoryStream();
        new LeaderboardPrize
        {
            Leaderboard = (byte)board,
            Iteration = iteration,
            Place = place,
            MaxPlace = rewards.MaxPlace,
            RewardsList = rewards.RewardsList,
        }.Write(new BinaryWriter(bytes));
        return bytes.ToArray();
    }
}
