using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using RuvAzor.Data;
using RuvAzor.Lobby;

namespace LobbyTests;

public sealed class StoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Changes that wait together are made together. One that can't be made doesn't take the others with it, nor count twice.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public async Task One_bad_change_fails_alone(bool onPostgres)
    {
        await using var database = await Database.OpenAsync(new() { DataFolder = folder, Database = onPostgres ? Postgres.NewDatabase() : "" });
        using var writer = new Writer(database, NullLogger<Writer>.Instance);
        using var hungUp = new CancellationTokenSource();
        var changes = Enumerable.Range(1, 20).Select(i => writer.RunAsync(
            i,
            async batch =>
            {
                batch.Contribute(1, 1, i);
                return await batch.Link.RunAsync($"insert into season (board, iteration, began) values ({(i == 7 ? 6 : i)}, 1, 1)");
            },
            i == 9 ? hungUp.Token : CancellationToken.None)).ToArray();
        await hungUp.CancelAsync();
        await writer.StartAsync(CancellationToken.None);
        await Task.WhenAll(changes).ContinueWith(_ => { }, TaskScheduler.Default);
        await writer.StopAsync(CancellationToken.None);

        Assert.Equal([7], changes.Select((x, i) => (x, i + 1)).Where(x => x.x.IsFaulted).Select(x => x.Item2));
        Assert.Equal([9], changes.Select((x, i) => (x, i + 1)).Where(x => x.x.IsCanceled).Select(x => x.Item2));
        await using var link = await database.ConnectAsync();
        Assert.Equal(18, await link.FirstAsync($"select count(*) from season", x => x.GetInt64(0)));
        Assert.Equal((18, 210 - 7 - 9), await link.FirstAsync($"select players, progress from common_event", x => (x.GetInt32(0), x.GetInt64(1))));
    }

    [Fact]
    public async Task Two_lobbies_over_one_database_are_one()
    {
        string database = Postgres.NewDatabase();
        await using var first = await TestLobby.StartAsync("--Database", database);
        await using var second = await TestLobby.StartAsync("--Database", database);
        var player = await TestPlayer.JoinAsync(first, "one", x => x.Rating = 8);
        var other = await TestPlayer.JoinAsync(second, "two", x => x.Rating = 5);
        var page = await PageAsync(player, second);
        await other.UploadAsync(x => x.Rating = 50);
        Assert.Equal([8, 5], page.TopPlayersDataList!.Select(x => x.Rating));
        Assert.Equal(page.TopPlayersDataList!.Select(x => x.Id), (await PageAsync(player, first)).TopPlayersDataList!.Select(x => x.Id));

        foreach (var lobby in new[] { first, second })
            lobby.Clock.Advance(TimeSpan.FromDays(31));
        await player.LogInAsync();
        await other.LogInAsync();
        Assert.Equal((2, 2), ((await PageAsync(player, second)).CurrentIteration, (await PageAsync(player, first)).CurrentIteration));

        static async Task<GlobalLeaderboardPackedInfo> PageAsync(TestPlayer player, TestLobby lobby)
        {
            var there = new TestPlayer(lobby, "") { Session = player.Session };
            return (await there.AskAsync<GlobalLeaderboardDataRes>(new GlobalLeaderboardDataReq())).GlobalLeaderboardData!;
        }
    }

    [Fact]
    public async Task A_running_lobby_can_be_copied_and_ends_in_order()
    {
        string copy = Path.Combine(folder, "copy", "lobby.db");
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        int safe;
        using (var lobby = await LobbyProcess.StartAsync(folder))
        {
            using var http = LobbyCaller.NewClient(lobby.Address);
            var player = new TestPlayer(() => http, TimeProvider.System, "one");
            player.Profile.Rating = 1;
            await player.LogInAsync();
            using var backup = Process.Start(Path.Combine(AppContext.BaseDirectory, "Lobby"), ["--backup", copy, "--DataFolder", folder]);
            await backup.WaitForExitAsync(TestContext.Current.CancellationToken);
            Assert.Equal(0, backup.ExitCode);

            for (safe = 1; safe < 50; safe++)
                await player.UploadAsync(x => x.Rating = safe + 1);
            Assert.Equal(0, await lobby.EndAsync());
        }

        Assert.Equal(1, await FindRatingAsync(Path.GetDirectoryName(copy)!));
        Assert.Equal(safe, await FindRatingAsync(folder));

        static async Task<int> FindRatingAsync(string folder)
        {
            using var lobby = await LobbyProcess.StartAsync(folder);
            using var http = LobbyCaller.NewClient(lobby.Address);
            return (await new TestPlayer(() => http, TimeProvider.System, "one").LogInAsync()).Profile!.Rating;
        }
    }
}
