/*
 * Reads and writes parts of ProfileBase by key: statistics by name, update notices by id, and
 * leaderboard results by leaderboard type. The methods work directly on the profile's own
 * collections and properties, so other holders of the same object see a change. The leaderboard
 * getters and setters form pairs, and a new leaderboard type needs a case in all four switches.
 */
namespace RuvAzor.Data;

public static class ProfileBaseExtensions
{
    /// <summary>
    /// A name that was not stored counts as 0, so a counter needs no registration first.
    /// </summary>
    public static int GetStatsCounter(this ProfileBase p, string name) => p.StatisticsCounters.GetValueOrDefault(name);

    /// <summary>
    /// Replaces the stored value rather than adding to it; to count up from 4, read the counter and
    /// pass 5.
    /// </summary>
    public static void SetStatsCounter(this ProfileBase p, string name, int newValue) => p.StatisticsCounters[name] = newValue;

    public static bool WasUpdateNoticeProcessed(this ProfileBase p, int noticeId) => p.ProcessedNoticeIdsList.Contains(noticeId);

    /// <summary>
    /// Appends without looking for the id; WasUpdateNoticeProcessed tells whether it is there
    /// already.
    /// </summary>
    public static void RegisterProcessedUpdateNotice(this ProfileBase p, int noticeId) => p.ProcessedNoticeIdsList.Add(noticeId);

    public static bool WasUpdateNoticeRewarded(this ProfileBase p, int noticeId) =>
        p.ProcessedRewardedNoticeIdsList.Contains(noticeId);

    /// <summary>
    /// Rewarded notices have their own list, so this does not mark the notice as processed.
    /// </summary>
    public static void RegisterRewardedUpdateNotice(this ProfileBase p, int noticeId) =>
        p.ProcessedRewardedNoticeIdsList.Add(noticeId);

    /// <summary>What the player has won in a finished leaderboard and not claimed yet; empty when there is none.</summary>
    public static byte[] GetLeaderboardRewardData(this ProfileBase p, LeaderboardTypes t) => t switch
    {
        LeaderboardTypes.Global => p.GlobalLeaderboardRewardData,
        LeaderboardTypes.Duelists => p.DuelistsLeaderboardRewardData,
        LeaderboardTypes.GladiatorArena => p.GladiatorArenaRewardData,
        _ => [],
    };

    /// <summary>
    /// Stores the given array itself, not a copy, and an empty one clears the reward. A type
    /// outside the three cases changes nothing, in step with the getter, which returns an empty
    /// array for it.
    /// </summary>
    public static void SetLeaderboardRewardData(this ProfileBase p, LeaderboardTypes t, byte[] newRewardsData)
    {
        switch (t)
        {
            case LeaderboardTypes.Global:
                p.GlobalLeaderboardRewardData = newRewardsData;
                break;
            case LeaderboardTypes.Duelists:
                p.DuelistsLeaderboardRewardData = newRewardsData;
                break;
            case LeaderboardTypes.GladiatorArena:
                p.GladiatorArenaRewardData = newRewardsData;
                break;
        }
    }

    /// <summary>
    /// An unlisted type gives 0, the same as a leaderboard whose iteration was not set yet.
    /// </summary>
    public static int GetLeaderboardIteration(this ProfileBase p, LeaderboardTypes t) => t switch
    {
        LeaderboardTypes.Global => p.GlobalLeaderboardIteration,
        LeaderboardTypes.Duelists => p.DuelistsLeaderboardIteration,
        LeaderboardTypes.GladiatorArena => p.GladiatorArenaIteration,
        _ => 0,
    };

    /// <summary>
    /// Leaves the reward data as it is, so a caller that wants it changed along with the iteration
    /// must also call SetLeaderboardRewardData.
    /// </summary>
    public static void SetLeaderboardIteration(this ProfileBase p, LeaderboardTypes t, int newIterationIndex)
    {
        switch (t)
        {
            case LeaderboardTypes.Global:
                p.GlobalLeaderboardIteration = newIterationIndex;
                break;
            case LeaderboardTypes.Duelists:
                p.DuelistsLeaderboardIteration = newIterationIndex;
                break;
            case LeaderboardTypes.GladiatorArena:
                p.GladiatorArenaIteration = newIterationIndex;
                break;
        }
    }
}
