using LibCore.Running;
using RuvAzor.Data;

namespace LobbyTests;

public class ClockTests
{
    /// <summary>Machines start with a wrong clock at times, until they have asked another one.</summary>
    [Theory, InlineData(2, 1), InlineData(365, 2)]
    public async Task A_clock_that_was_ahead_stops_nothing(int days, int season)
    {
        await using var lobby = await TestLobby.StartAsync();
        lobby.SetGameData("""{ "Settings": { "ExorcismGlobalEventIteration": 1 } }""");
        var player = await TestPlayer.JoinAsync(lobby, "one", x => x.Rating = 1);
        lobby.Clock.Advance(TimeSpan.FromDays(days));
        await PlayAsync(2);
        await lobby.RestartAsync(new VirtualClock());
        Assert.Equal((season, 3, 3), await PlayAsync(3));
        lobby.Clock.Advance(TimeSpan.FromHours(1));
        Assert.Equal((season, 4, 4), await PlayAsync(4));
        lobby.Clock.Advance(TimeSpan.FromDays(30));
        Assert.Equal(season + 1, (await PlayAsync(5)).Season);

        async Task<(int Season, int Rating, int Done)> PlayAsync(int points)
        {
            await player.LogInAsync();
            await player.UploadAsync(x => (x.Rating, x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (points, 1, points));
            var page = (await player.AskAsync<GlobalLeaderboardDataRes>(new GlobalLeaderboardDataReq())).GlobalLeaderboardData!;
            int done = (await player.AskAsync<ExorcsimGlobalEventInfoRes>(new ExorcsimGlobalEventInfoReq())).Data!.Progress;
            return (page.CurrentIteration, page.TopPlayersDataList![0].Rating, done);
        }
    }
}
