using RuvAzor.Data;

namespace LobbyTests;

public class CommonEventTests
{
    [Theory, InlineData(false), InlineData(true)]
    public async Task Every_contribution_counts_once(bool onPostgres)
    {
        await using var lobby = await TestLobby.StartAsync(onPostgres, "--EventPointsPerHour", $"{int.MaxValue}");
        lobby.SetGameData("""{ "Settings": { "ExorcismGlobalEventIteration": 3, "ExorcismGlobalEventGoal": 100 } }""");
        var first = await TestPlayer.JoinAsync(lobby, "first", x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (3, 2));
        var second = await TestPlayer.JoinAsync(lobby, "second", x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (2, 50));
        Assert.Equal((3, 100, 1, 2), await ProgressAsync());

        foreach (var (counter, total) in new[] { (2, 2), (5, 5), (1, 5), (5, 5), (7, 7) })
        {
            await first.UploadAsync(x => x.ExorcismGlobalEventCounter = counter);
            Assert.Equal((3, 100, 1, total), await ProgressAsync());
        }

        var crowd = await Task.WhenAll(Enumerable.Range(0, 30).Select(i => TestPlayer.JoinAsync(lobby, $"{i}")));
        await Task.WhenAll(crowd.Select(async player =>
        {
            for (int i = 1; i <= 5; i++)
                await player.UploadAsync(x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (3, i));
        }));
        Assert.Equal((3, 100, 31, 157), await ProgressAsync());

        await second.UploadAsync(x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (3, int.MaxValue));
        Assert.Equal((3, 100, 32, int.MaxValue), await ProgressAsync());
        lobby.SetGameData("""{ "Settings": { "ExorcismGlobalEventIteration": 4, "ExorcismGlobalEventGoal": 7 } }""");
        await first.UploadAsync(x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (4, 1));
        Assert.Equal((4, 7, 1, 1), await ProgressAsync());

        async Task<(int Iteration, int Goal, int Players, int Progress)> ProgressAsync()
        {
            var x = (await first.AskAsync<ExorcsimGlobalEventInfoRes>(new ExorcsimGlobalEventInfoReq())).Data!;
            return (x.Iteration, x.Goal, x.PlayersCount, x.Progress);
        }
    }

    /// <summary>He can't end the event for everybody with one upload; whoever has really done so much loses nothing.</summary>
    [Fact]
    public async Task Nobody_does_more_than_the_time_allows()
    {
        await using var lobby = await TestLobby.StartAsync("--EventPointsPerHour", "60");
        lobby.SetGameData("""{ "Settings": { "ExorcismGlobalEventIteration": 1 } }""");
        var player = await TestPlayer.JoinAsync(lobby, "one", x => (x.ExorcismGlobalEventIteration, x.ExorcismGlobalEventCounter) = (1, 64));
        foreach (var (minutes, total) in new[] { (0, 60), (1, 61), (2, 63), (60, 64) })
        {
            lobby.Clock.Advance(TimeSpan.FromMinutes(minutes));
            await player.LogInAsync();
            await player.UploadAsync();
            Assert.Equal(total, (await player.AskAsync<ExorcsimGlobalEventInfoRes>(new ExorcsimGlobalEventInfoReq())).Data!.Progress);
        }
    }
}
