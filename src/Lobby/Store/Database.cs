using System.Data.Common;
using Microsoft.Data.Sqlite;
using Npgsql;

namespace RuvAzor.Lobby;

/// <summary>The tables, in a file of the lobby's own or in a PostgreSQL database that several lobbies share. The same statements run on both.</summary>
internal sealed class Database : IAsyncDisposable
{
    /// <summary>A server has room for some 100 connections, and several lobbies share it.</summary>
    private const string PostgresDefaults = "Maximum Pool Size=30;Max Auto Prepare=100;No Reset On Close=true;";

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
            // What the settings say comes later and holds.
            return await new Database(CreateSource(PostgresDefaults + settings.Database), null).PrepareAsync();
        }

        Directory.CreateDirectory(settings.DataFolder);
        string file = FileOf(settings);
        try
        {
            return await OpenFile(file, SqliteOpenMode.ReadWriteCreate).PrepareAsync();
        }
        catch (SqliteException ex)
        {
            throw new InvalidDataException($"{file}: {ex.Message}", ex);
        }
    }

    /// <summary>Copies the file of a lobby, which may be running. The copy is there when it is whole, and never takes another file's place.</summary>
    public static async Task BackupAsync(LobbySettings settings, string path)
    {
        if (settings.Database != "")
            throw new ArgumentException("The players are in PostgreSQL: pg_dump copies them");
        if (System.IO.File.Exists(path))
            throw new IOException($"{path} is there already");
        if (!System.IO.File.Exists(FileOf(settings)))
            throw new FileNotFoundException($"There is no {FileOf(settings)}");
        await using var database = OpenFile(FileOf(settings), SqliteOpenMode.ReadWrite);
        await using var link = await database.ConnectAsync();
        string unfinished = $"{path}.{Guid.NewGuid():N}.unfinished";
        try
        {
            await link.RunAsync($"vacuum into {unfinished}");
            System.IO.File.Move(unfinished, path);
        }
        finally
        {
            // The disk may be full.
            System.IO.File.Delete(unfinished);
            System.IO.File.Delete(unfinished + "-journal");
        }
    }

    public async Task<Link> ConnectAsync() => new(await source.OpenConnectionAsync());

    public async ValueTask DisposeAsync()
    {
        // Its pool would keep the file open as long as the program runs.
        if (File != null)
        {
            await using var pooled = new SqliteConnection(source.ConnectionString);
            SqliteConnection.ClearPool(pooled);
        }

        await source.DisposeAsync();
    }

    private static string FileOf(LobbySettings settings) => Path.Combine(settings.DataFolder, "lobby.db");

    private static NpgsqlDataSource CreateSource(string connection)
    {
        try
        {
            return NpgsqlDataSource.Create(connection);
        }
        catch (ArgumentException ex)
        {
            throw new InvalidDataException($"The setting Database is no connection string of PostgreSQL: {ex.Message}", ex);
        }
    }

    private static Database OpenFile(string file, SqliteOpenMode mode) => new(
        SqliteFactory.Instance.CreateDataSource(new SqliteConnectionStringBuilder { DataSource = file, Mode = mode }.ToString()), file);

    private async Task<Database> PrepareAsync()
    {
        await using var link = await ConnectAsync();
        if (File != null)
            await link.RunAsync($"pragma journal_mode = wal");
        await Schema.UpdateAsync(link);
        return this;
    }
}
