using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>What a player has won in a season.</summary>
internal sealed record Prize(LeaderboardTypes Board, byte[] Block, bool IsClaimed)
{
    /// <summary>The last season that it is for.</summary>
    public int Iteration => Records.TryRead<LeaderboardPrize>(Block)?.Iteration ?? 0;

    /// <summary>
    /// The prize as the player's profile keeps it until he claims it. There is room for one, so it brings what he has not claimed of the last one, too.
    /// </summary>
    public static byte[] NewBlock(LeaderboardTypes board, int iteration, int place, LeaderboardPlacesRangeRewardsInfo rewards, byte[]? unclaimed) =>
        Records.Write(new LeaderboardPrize
        {
            Leaderboard = (byte)board,
            Iteration = iteration,
            Place = place,
            MaxPlace = rewards.MaxPlace,
            RewardsList = [.. rewards.RewardsList, .. unclaimed == null ? [] : Records.TryRead<LeaderboardPrize>(unclaimed)?.RewardsList ?? []],
        });
}
