/*
 * Stores unclaimed leaderboard rewards, grants them and moves the player to a new round. The
 * stored bytes are passed through unread; what is granted comes from the caller's rewardsInfo.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public byte[] GetLeaderboardRewardData(LeaderboardTypes leaderboardType) =>
        ServerProfile.S.Base.GetLeaderboardRewardData(leaderboardType);

    public Task SetLeaderboardRewardData(LeaderboardTypes leaderboardType, byte[] newRewarData)
    {
        ServerProfile.S.Base.SetLeaderboardRewardData(leaderboardType, newRewarData);
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
    }

    public async Task<RewardList> ObtainLeaderboardRewards(
        LeaderboardTypes leaderboardType, LeaderboardPlacesRangeRewardsInfo rewardsInfo)
    {
        var rewards = new RewardList(RewardSourceType.Leaderboard, rewardsInfo.RewardsList.Select(x => x.ToReward()));
        // The stored data is emptied and the rewards are applied before the one save, whose flags
        // cover both.
        ServerProfile.S.Base.SetLeaderboardRewardData(leaderboardType, []);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base | ApplyRewardsLogic(rewards));
        return rewards;
    }

    public Task ProcessLeaderboardIterationChange(LeaderboardTypes leaderboardType, int newIteration)
    {
        var profile = ServerProfile.S;
        int known = profile.Base.GetLeaderboardIteration(leaderboardType);
        // A repeated call for the same round changes nothing, so points won since then survive.
        if (known == newIteration)
            return Task.CompletedTask;
        profile.Base.SetLeaderboardIteration(leaderboardType, newIteration);
        // Below 1 no round was known yet: the number is recorded and the points stay. Going from 0
        // to 5 keeps 240 points, while going from 5 to 6 takes all 240 away.
        if (known < 1)
            return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);

        var ranked = leaderboardType switch
        {
            LeaderboardTypes.Duelists => ResourceType.DuelistPoints,
            LeaderboardTypes.GladiatorArena => ResourceType.GladiatorPoints,
            _ => ResourceType.Rating,
        };
        profile.ChangeResource(ranked, -profile.GetResource(ranked));
        return SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress);
    }
}
