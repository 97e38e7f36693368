using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class LeaderboardsTests
{
    [Theory]
    [InlineData(LeaderboardTypes.Global, "Rating")]
    [InlineData(LeaderboardTypes.Duelists, "DuelistPoints")]
    [InlineData(LeaderboardTypes.GladiatorArena, "GladiatorPoints")]
    public void A_new_round_begins_at_zero_but_not_the_first(LeaderboardTypes type, string ranked) => TestServer.Run(async server =>
    {
        ResourceType[] all = [ResourceType.Rating, ResourceType.DuelistPoints, ResourceType.GladiatorPoints];
        foreach (var points in all)
            ServerProfile.S.ChangeResource(points, 50);
        await server.Rules.ProcessLeaderboardIterationChange(type, 3);
        Assert.All(all, x => Assert.Equal(50, ServerProfile.S.GetResource(x)));
        await server.Rules.ProcessLeaderboardIterationChange(type, 4);
        Assert.All(all, x => Assert.Equal(x.ToString() == ranked ? 0 : 50, ServerProfile.S.GetResource(x)));
        Assert.Equal(50, ServerProfile.S.Progress.HighestRating);
    });

    [Fact]
    public void A_place_is_rewarded_and_its_data_forgotten() => TestServer.Run(async server =>
    {
        await server.Rules.SetLeaderboardRewardData(LeaderboardTypes.Duelists, [1, 2]);
        Assert.Equal([1, 2], server.Rules.GetLeaderboardRewardData(LeaderboardTypes.Duelists));
        int bombs = ServerProfile.S.GetResource(ResourceType.FreezeBomb);
        var place = new LeaderboardPlacesRangeRewardsInfo(1, [new(RewardTypes.FreezeBomb, 2), new(RewardTypes.Exp, 5)]);
        var rewards = await server.Rules.ObtainLeaderboardRewards(LeaderboardTypes.Duelists, place);
        Assert.Equal(2, rewards.Rewards.Count);
        Assert.Equal(bombs + 2, ServerProfile.S.GetResource(ResourceType.FreezeBomb));
        Assert.Empty(server.Rules.GetLeaderboardRewardData(LeaderboardTypes.Duelists));
    });
}
