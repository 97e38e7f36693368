using System.Diagnostics;
using System.Runtime.CompilerServices;
using LibCore.Files;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging.Abstractions;
using RuvAzor.Data;
using RuvAzor.Lobby;

namespace LobbyTests;

public sealed class StoreTests : IDisposable
{
    private const string FirstTables = """
        drop table version; drop table player; drop table score; drop table season; drop table page; drop table prize; drop table event_part;
        create table player (
            id bigint primary key, device bytea not null unique, session bytea, session_before bytea, seen bigint not null,
            arena_group int, duel_group int, event_iteration int not null, event_count int not null, profile bytea not null);
        create index player_arena on player (arena_group, seen);
        create index player_duel on player (duel_group, seen);
        create table score (
            player bigint not null, board int not null, iteration int not null, points int not null, win_rating real not null, games int not null,
            victories int not null, changed bigint not null, primary key (player, board));
        create index score_order on score (board, iteration, points, win_rating, games, changed);
        create table season (board int primary key, iteration int not null, began bigint not null);
        create table page (board int not null, since bigint not null, content bytea not null, primary key (board, since));
        create table prize (player bigint not null, board int not null, block bytea not null, claimed int not null, primary key (player, board));
        create table common_event (iteration int primary key, players int not null, progress bigint not null);
        insert into player (id, device, seen, event_iteration, event_count, profile) values (7, '1', 0, 2, 5, '1');
        insert into score (player, board, iteration, points, win_rating, games, victories, changed) values (7, 0, 1, 9, 0.5, 2, 1, 1), (7, 1, 1, 9, 0.5, 2, 1, 1);
        insert into common_event (iteration, players, progress) values (2, 3, 40)
        """;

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
        Assert.Equal((18, 210 - 7 - 9), await link.FirstAsync($"select cast(sum(players) as int), cast(sum(progress) as bigint) from event_part", x => (x.GetInt32(0), x.GetInt64(1))));
    }

    /// <summary>The server forgets all connections when it is started anew; the lobby still has them.</summary>
    [Fact]
    public async Task A_change_survives_a_connection_that_was_cut()
    {
        string postgres = Postgres.NewDatabase();
        await using var database = await Database.OpenAsync(new() { Database = postgres });
        using var writer = new Writer(database, NullLogger<Writer>.Instance);
        await writer.StartAsync(CancellationToken.None);
        await using var other = await Database.OpenAsync(new() { Database = postgres + ";Pooling=false" });
        await using var link = await other.ConnectAsync();
        for (int i = 0; i < 10; i++)
        {
            await writer.RunAsync(0, batch => batch.Link.RunAsync($"insert into season (board, iteration, began) values ({i}, 1, 1)"), CancellationToken.None);
            Assert.Equal(i + 1, await link.FirstAsync($"select count(*) from season", x => x.GetInt64(0)));
            await link.RunAsync($"select pg_terminate_backend(pid) from pg_stat_activity where datname = current_database() and pid <> pg_backend_pid()");
        }

        await writer.StopAsync(CancellationToken.None);
    }

    /// <summary>What the first lobbies have written, before databases had a version.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public async Task An_old_database_goes_on_and_one_of_the_future_is_left_alone(bool onPostgres)
    {
        var settings = new LobbySettings { DataFolder = folder, Database = onPostgres ? Postgres.NewDatabase() : "" };
        await using (var database = await Database.OpenAsync(settings))
        {
            await using var link = await database.ConnectAsync();
            foreach (string statement in FirstTables.Split(';'))
                await link.RunAsync(FormattableStringFactory.Create(statement));
        }

        for (int start = 0; start < 2; start++)
        {
            await using var database = await Database.OpenAsync(settings);
            await using var link = await database.ConnectAsync();
            Assert.Equal((3, 40), await link.FirstAsync($"select players, progress from event_part where iteration = 2", x => (x.GetInt32(0), x.GetInt64(1))));
            Assert.Equal([0.5f, 0], await link.ListAsync($"select win_rating from score order by board", x => x.GetFloat(0)));
            Assert.Equal((5, 0), await link.FirstAsync($"select event_count, event_time from player where id = 7", x => (x.GetInt32(0), x.GetInt64(1))));
            if (start == 1)
                await link.RunAsync($"update version set number = 1000");
        }

        Assert.Contains("version 1000", (await Assert.ThrowsAsync<InvalidDataException>(() => Database.OpenAsync(settings))).Message);
    }

    [Fact]
    public async Task Lobbies_can_start_together()
    {
        var settings = new LobbySettings { Database = Postgres.NewDatabase() };
        foreach (var database in await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Database.OpenAsync(settings))))
            await database.DisposeAsync();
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

        // Whichever of them begins a season and makes its first page, by clocks that differ a little: both show the same.
        second.Clock.Advance(TimeSpan.FromSeconds(1));
        for (int season = 2; season < 8; season++)
        {
            foreach (var lobby in new[] { first, second })
                lobby.Clock.Advance(TimeSpan.FromDays(31));
            await player.LogInAsync();
            var pages = await Task.WhenAll(PageAsync(player, first), PageAsync(player, second));
            Assert.Equal([season, season], pages.Select(x => x.CurrentIteration));
            Assert.Equal(pages[0].NextLeaderboardDataUpdateTime, pages[1].NextLeaderboardDataUpdateTime);
        }

        static async Task<GlobalLeaderboardPackedInfo> PageAsync(TestPlayer player, TestLobby lobby)
        {
            var there = new TestPlayer(lobby, "") { Session = player.Session };
            return (await there.AskAsync<GlobalLeaderboardDataRes>(new GlobalLeaderboardDataReq())).GlobalLeaderboardData!;
        }
    }

    /// <summary>Half a copy would look like one, and no lobby can start from it.</summary>
    [Fact]
    public async Task A_copy_that_fails_is_none()
    {
        var settings = new LobbySettings { DataFolder = folder };
        await using (var database = await Database.OpenAsync(settings))
        {
            await using var link = await database.ConnectAsync();
            for (int i = 0; i < 100; i++)
                await link.RunAsync($"insert into page (board, since, content) values (1, {i}, {new byte[4000]})");
        }

        string file = Path.Combine(folder, "lobby.db"), copy = Path.Combine(folder, "copy.db");
        await Database.BackupAsync(settings, copy);
        await Assert.ThrowsAsync<IOException>(() => Database.BackupAsync(settings, copy));
        byte[] bytes = await File.ReadAllBytesAsync(file, TestContext.Current.CancellationToken);
        bytes.AsSpan(bytes.Length / 2, 8192).Fill(255);
        SafeFile.Write(file, bytes);
        await Assert.ThrowsAsync<SqliteException>(() => Database.BackupAsync(settings, copy + "2"));
        Assert.Empty(Directory.GetFiles(folder, "copy.db2*"));
    }

    /// <summary>Nothing of it can be moved into the file while somebody reads what was there before.</summary>
    [Fact]
    public async Task The_log_is_small_again_after_a_long_copy()
    {
        const int allowed = 1 << 26;
        await using var database = await Database.OpenAsync(new LobbySettings { DataFolder = folder });
        await using var writer = await database.ConnectAsync();
        await WriteAheadLog.PrepareAsync(writer);
        await using (var reader = await database.ConnectAsync())
        {
            await reader.RunAsync($"begin");
            await reader.ListAsync($"select since from page", x => x.GetInt64(0));
            await WriteAsync(allowed);
            await reader.RunAsync($"commit");
        }

        Assert.True(Size() > allowed);
        await writer.RunAsync($"pragma wal_checkpoint(passive)");
        await WriteAsync(1);
        Assert.Equal(allowed, Size());

        Task WriteAsync(int bytes) => writer.RunAsync($"insert into page (board, since, content) values (1, {bytes}, zeroblob({bytes}))");
        long Size() => new FileInfo(database.File + "-wal").Length;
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
            using var backup = Process.Start(Path.Combine(AppContext.BaseDirectory, "Lobby"), ["--DataFolder", folder, "--backup", copy]);
            await backup.WaitForExitAsync(TestContext.Current.CancellationToken);
            Assert.Equal(0, backup.ExitCode);

            for (safe = 1; safe < 50; safe++)
                await player.UploadAsync(x => x.Rating = safe + 1);
            Assert.Equal(0, await lobby.EndAsync());
            Assert.False(File.Exists(Path.Combine(folder, "lobby.db-wal")), "The database was left open");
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
