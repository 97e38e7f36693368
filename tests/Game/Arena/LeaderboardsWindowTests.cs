using GameTests.Map;
using LibCore.Running;
using OrvikClient.Arena;
using OrvikClient.Logic;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Arena;

public class LeaderboardsWindowTests
{
    private const int PlacesLimit = 8;

    /// <summary>In brackets from which place on there is something else to win; the best, the player further down (!), the others, and room (_) for a player below.</summary>
    [Theory]
    [InlineData("", 0, "")]
    [InlineData("90 80 70 60 50", 65, "[1] 1 [2] 2 3 [4] !4 5 6")]
    [InlineData("90 80 0 0", 85, "[1] 1 [2] 2 3")]
    [InlineData("90 80 70 60 50 40 30 20", 10, "[1] 1 [2] 2 3 [4] 4 5 6 7 8 _")]
    public void Everybody_stands_below_what_his_place_brings(string scores, int own, string expected) => MapGame.Run(map =>
    {
        map.Change(ResourceType.Rating, own);
        Join(map, scores.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse));
        var window = WindowManager.S.PushWindow<LeaderboardsWindow>();
        map.Stage.Seconds(1);
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(1, window.TotalCount - 1).Select(x => window.GetItemData(x) switch
        {
            LeaderboardsRewardsItemViewModel rewards => $"[{rewards.MinPlace}]",
            LeaderboardsItemViewModel { IsPlayer: true, Place: > 3 } player => $"!{player.Place}",
            LeaderboardsItemViewModel player => $"{player.Place}",
            _ => "_",
        })));
        Assert.Equal(expected.Length == 0, map.IsSeen("lbNoData"));
        Assert.Equal(expected.EndsWith('_'), map.IsSeen("pOutsiderPlayer"));
        if (scores.Length > 0)
            Assert.Equal("(Ann)", Assert.IsType<LeaderboardsItemViewModel>(window.GetItemData(2)).Name);
    });

    [Fact]
    public void A_prize_is_taken_once_and_stays_when_the_lobby_does_not_give_it() => MapGame.Run(map =>
    {
        Join(map, [90], RewardsClaimingResults.TryAgainLater);
        var prize = new LeaderboardPrize { Leaderboard = (byte)LeaderboardTypes.Duelists, Iteration = 1, Place = 2, MaxPlace = 3, RewardsList = [new(RewardTypes.HardCurrency, 35)] };
        map.Finish(Client.S.Profile.SetLeaderboardRewardData(LeaderboardTypes.Duelists, Write(prize)));
        int before = ClientProfile.S.GetResource(ResourceType.HardCurrency);

        var window = Open();
        Assert.Equal("Place 2", map.Read("lbTakenPlace"));
        window.OnClaimRewardButtonClick();
        map.Stage.Until(() => DialogOverlay.S.IsDialogVisible);
        map.Log.ExpectError("Failed to claim Duelists leaderboard reward, error: TryAgainLater");
        Assert.True(window.IsEventBlocked);
        DialogOverlay.S.CancelDialog();
        map.Stage.Until(static () => WindowManager.S.IsTopWindow<LeaderboardsWindow>());
        Assert.Equal(before, ClientProfile.S.GetResource(ResourceType.HardCurrency));

        Join(map, [90], RewardsClaimingResults.Success);
        WindowManager.S.GetWindow<LeaderboardsWindow>()!.OnCloseClick();
        map.Stage.Seconds(1);
        window = Open();
        window.OnClaimRewardButtonClick();
        window.OnClaimRewardButtonClick();
        map.Stage.Until(static () => WindowManager.S.IsTopWindow<LeaderboardsWindow>());
        map.Stage.Seconds(1);
        Assert.Equal(before + 35, ClientProfile.S.GetResource(ResourceType.HardCurrency));
        Assert.Equal(2, map.Lobby.Requests.OfType<LeaderboardRewardsClaimingDataReq>().Count());

        TournamentRewardWindow Open()
        {
            WindowManager.S.PushWindow<LeaderboardsWindow>();
            map.Stage.Until(static () => WindowManager.S.IsTopWindow<TournamentRewardWindow>());
            map.Stage.Seconds(1);
            return WindowManager.S.GetWindow<TournamentRewardWindow>()!;
        }
    });

    [Fact]
    public void Developers_read_the_same_places_in_a_report() => MapGame.Run(map =>
    {
        map.Change(ResourceType.Rating, 10);
        Join(map, [90, 80, 70, 60, 50, 40, 30, 20]);
        WindowManager.S.PushWindow<LeaderboardsWindow>();
        map.Stage.Seconds(1);
        DebugOverlay.S.Debug_ShowLeaderboard();
        map.Stage.Until(() => DialogOverlay.S.IsDialogVisible);
        string report = map.Read("lbMessage");
        Assert.StartsWith("== Global top (places 1..9) ==\nUpdates in ", report);
        Assert.Contains("\n2. (Ann), R=80, V=0, D=0, UM=7200+, WR=0.00\n", report);
        Assert.Matches(@"\n>>> \d+\. == YOU ==, R=10, [^\n]+$", report);
    });

    /// <summary>The lobby has a page with these players.</summary>
    private static void Join(MapGame map, IEnumerable<int> scores, RewardsClaimingResults claim = default)
    {
        var page = new GlobalLeaderboardPackedInfo
        {
            PlacesLimit = PlacesLimit,
            PlayersCount = 100,
            LeaderboardResetTime = ServerTime.UtcNow.AddDays(1),
            TopPlayersDataList = [.. scores.Select((x, i) => new GlobalLeaderboardPlayerEntityData { Id = i + 100, Rating = x, Nickname = DataProtection.Encrypt("[Ann]") })],
        };
        map.Lobby.Connect(async request =>
        {
            await MainThread.Current.Delay(TimeSpan.FromSeconds(0.5));
            return request switch
            {
                GlobalLeaderboardDataReq => [new GlobalLeaderboardDataRes { GlobalLeaderboardData = page }],
                DuelistsLeaderboardDataReq => [new DuelistsLeaderboardDataRes()],
                GladiatorArenaLeaderboardDataReq => [new GladiatorArenaLeaderboardDataRes()],
                LeaderboardRewardsClaimingDataReq => [new LeaderboardRewardsClaimingDataRes { Result = claim }],
                _ => [],
            };
        });
        map.Stage.Until(static () => Client.S.Leaderboards[LeaderboardTypes.Global].Page != null);
    }

    private static byte[] Write(Record record)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        record.Write(writer);
        return bytes.ToArray();
    }
}
