/*
 * Throws NotImplementedException from each leaderboard operation. None of them is async, so a
 * caller meets the exception when it makes the call, even if it never awaits the Task, and no
 * profile data is touched.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public byte[]? GetLeaderboardRewardData(LeaderboardTypes leaderboardType) => throw new NotImplementedException();

    public Task SetLeaderboardRewardData(LeaderboardTypes leaderboardType, byte[]? newRewarData) => throw new NotImplementedException();

    public Task<RewardList?> ObtainLeaderboardRewards(LeaderboardTypes leaderboardType, LeaderboardPlacesRangeRewardsInfo? rewardsInfo) => throw new NotImplementedException();

    public Task ProcessLeaderboardIterationChange(LeaderboardTypes leaderboardType, int newIteration) => throw new NotImplementedException();
}
