using System.Data.Common;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace RuvAzor.Lobby;

/// <summary>The tables, in a file of the lobby's own or in a PostgreSQL database that several lobbies share. The same statements run on both.</summary>
internal sealed class Database : IAsyncDisposable
{
    private const string Tables = """
        create table if not exists player (
            id bigint primary key, device bytea not null unique, session bytea, session_before bytea, seen bigint not null,
            arena_group int, duel_group int, event_iteration int not null, event_count int not null, profile bytea not null);
        create index if not exists player_arena on player (arena_group, seen);
        create index if not exists player_duel on player (duel_group, seen);
        create table if not exists score (
            player bigint not null, board int not null, iteration int not null, points int not null, win_rating real not null, games int not null,
            victories int not null, changed bigint not null, primary key (player, board));
        create index if not exists score_order on score (board, iteration, points, win_rating, games, changed);
        create table if not exists season (board int primary key, iteration int not null, began bigint not null);
        create table if not exists page (board int not null, since bigint not null, content bytea not null, primary key (board, since));
        create table if not exists prize (player bigint not null, board int not null, block bytea not null, claimed int not null, primary key (player, board));
        create table if not exists common_event (iteration int primary key, players int not null, progress bigint not null);
        """;

    private readonly DbDataSource source;

    private Database(DbDataSource source, string? file)
    {
        this.source = source;
        File = file;
    }

    /// <summary>None when the tables are in PostgreSQL.</summary>
    public string? File { get; }

    public static async Task<Database> OpenAsync(LobbySettings settings)
    {
        if (settings.Database != "")
        {
            var postgres = new NpgsqlConnectionStringBuilder(settings.Database) { MaxAutoPrepare = 100 };
            return await new Database(NpgsqlDataSource.Create(postgres), null).PrepareAsync();
        }

        Directory.CreateDirectory(settings.DataFolder);
        return await OpenFileAsync(Path.Combine(settings.DataFolder, "lobby.db"), SqliteOpenMode.ReadWriteCreate).PrepareAsync();
    }

    /// <summary>Copies the file of a lobby, which may be running.</summary>
    public static async Task BackupAsync(LobbySettings settings, string path)
    {
        await using var database = OpenFileAsync(Path.Combine(settings.DataFolder, "lobby.db"), SqliteOpenMode.ReadWrite);
        await using var link = await database.ConnectAsync();
        await link.RunAsync($"vacuum into {path}");
    }

    public async Task<Link> ConnectAsync() => new(await source.OpenConnectionAsync());

    public ValueTask DisposeAsync() => source.DisposeAsync();

    private static Database OpenFileAsync(string file, SqliteOpenMode mode) => new(
        SqliteFactory.Instance.CreateDataSource(new SqliteConnectionStringBuilder { DataSource = file, Mode = mode }.ToString()), file);

    private async Task<Database> PrepareAsync()
    {
        await using var link = await ConnectAsync();
        if (File != null)
            await link.RunAsync($"pragma journal_mode = wal");
        foreach (string table in Tables.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            await link.RunAsync(System.Runtime.CompilerServices.FormattableStringFactory.Create(table));
        return this;
    }
}
