using ClientLogicTests.Lobby;
using ClientLogicTests.Lobby.Peer;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Leaderboards;

public class PrizeTests
{
    /// <summary>Season 5, place 3, for all places up to 10: 100 of soft currency.</summary>
    private static readonly byte[] Block = Convert.FromHexString("00" + "05000000" + "03000000" + "0A000000" + "01000000" + "01" + "0164000000");

    [Fact]
    public void A_prize_is_shown_as_it_will_be_given() => TestClient.Run(async client =>
    {
        Assert.Null(Client.S.Leaderboards.GetCurrentLeaderboardRewardsData(LeaderboardTypes.Global));
        await client.Profile.SetLeaderboardRewardData(LeaderboardTypes.Global, Block);
        var prize = Client.S.Leaderboards.GetCurrentLeaderboardRewardsData(LeaderboardTypes.Global)!;
        Assert.Equal((3, RewardSourceType.Leaderboard), (prize.TakenPlace, prize.RewardList.RewardSourceType));
        Assert.Equal(("SoftCurrency", 100), (prize.RewardList.Rewards[0].Type.ToString(), Assert.Single(prize.RewardList.Rewards).Amount));
    });

    [Theory]
    [InlineData(RewardsClaimingResults.Success, null, 100)]
    [InlineData(RewardsClaimingResults.TryAgainLater, "request result: TryAgainLater", 0)]
    public void A_prize_is_given_when_the_lobby_agrees(RewardsClaimingResults answer, string? error, int coins) => TestClient.Run(async client =>
    {
        var claim = () => Client.S.Leaderboards.ClaimLeaderboardRewardsAsync(LeaderboardTypes.Global);
        Assert.Equal("not connected", (await claim()).Error);
        client.Lobby.Connect(_ => Task.FromResult<NetOperationResult[]>([new LeaderboardRewardsClaimingDataRes { Result = answer }]));
        Assert.Equal("desync - no reward data in profile", (await claim()).Error);
        await client.Profile.SetLeaderboardRewardData(LeaderboardTypes.Global, Block[..5]);
        Assert.Equal(new ClientLeaderboardsController.LeaderboardRewardClaimingResult(null, 5, -1, "failed to load rewards BLOB"), await claim());
        client.Server.Game.Log.ExpectError("!!! FAILED to read rewards data, error: ");

        await client.Profile.SetLeaderboardRewardData(LeaderboardTypes.Global, Block);
        await client.Profile.ProcessLeaderboardIterationChange(LeaderboardTypes.Global, 6);
        await client.HearAllAsync();
        int before = ServerProfile.S.GetResource(ResourceType.SoftCurrency);

        // Whoever presses twice gets it once.
        var twice = await Task.WhenAll(claim(), claim());
        Assert.Equal(new ClientLeaderboardsController.LeaderboardRewardClaimingResult(answer, 5, 3, error), twice[0]);
        Assert.Equal(before + coins, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.Equal(6, client.Lobby.Requests.OfType<LeaderboardRewardsClaimingDataReq>().Last().IterationIndex);
        Assert.Equal(coins == 0, ServerProfile.S.Base.GlobalLeaderboardRewardData.Length > 0);
    });

    /// <summary>The lobby has given the prize away, but nobody has heard it.</summary>
    [Fact]
    public void A_prize_is_claimed_again_when_the_line_was_cut() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        using var client = await LobbyGame.StartAsync(game, lobby);
        await client.Profile.SetLeaderboardRewardData(LeaderboardTypes.Global, Block);
        int before = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        lobby.Misbehave = x => x.Name == "LeaderboardRewardsClaimingDataReq" ? RawAnswer.Cut : null;
        Assert.Null((await Client.S.Leaderboards.ClaimLeaderboardRewardsAsync(LeaderboardTypes.Global)).Result);
        game.Log.ExpectError("Failed to claim Global leaderboard rewards, error: ");
        await client.Pass(TimeSpan.FromSeconds(1));
        Assert.True(Client.S.Lobby.IsConnected);
        lobby.Misbehave = x => x.Name == "LeaderboardRewardsClaimingDataReq" ? RawAnswer.Good(x, "ebde09d7-4fb3-4946-b7a7-eca178a0ec30", s => s.Write(0)) : null;
        Assert.Equal(RewardsClaimingResults.Success, (await Client.S.Leaderboards.ClaimLeaderboardRewardsAsync(LeaderboardTypes.Global)).Result);
        Assert.Equal(before + 100, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.Null(Client.S.Leaderboards.GetCurrentLeaderboardRewardsData(LeaderboardTypes.Global));
    });
}
