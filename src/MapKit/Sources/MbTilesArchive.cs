using System.Diagnostics;
using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace MapKit;

/// <summary>Tiles in a database file; its rows count from the south. Tables may be views, which take any time they like: so it is watched.</summary>
internal sealed class MbTilesArchive : ITileStore
{
    private const int StepsBetweenLooks = 100_000;

    private static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(5);

    private readonly Lock guard = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly SqliteConnection database;
    private readonly SqliteCommand select;

    /// <param name="path">The file.</param>
    /// <param name="patience">How long the answer to one question may take.</param>
    public MbTilesArchive(string path, TimeSpan? patience = null)
    {
        database = new(new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false }.ToString());
        try
        {
            database.Open();
            var longest = patience ?? UsualPatience;
            raw.sqlite3_progress_handler(database.Handle, StepsBetweenLooks, _ => watch.Elapsed > longest ? 1 : 0, null);
            if (Metadata("format") is { } format and not "pbf")
                throw new InvalidDataException($"{path} holds pictures ({format}), not vector tiles");
            Credit = Metadata("attribution") ?? "";
            FinestLevel = int.TryParse(Metadata("maxzoom"), CultureInfo.InvariantCulture, out int level) ? level : FindFinestLevel();
            select = database.CreateCommand();
            select.CommandText = "SELECT tile_data FROM tiles WHERE zoom_level = $level AND tile_column = $column AND tile_row = $row";
            foreach (string name in new[] { "$level", "$column", "$row" })
                select.Parameters.Add(name, SqliteType.Integer);
        }
        catch (SqliteException ex)
        {
            database.Dispose();
            throw new InvalidDataException($"{path} is no tile archive: {ex.Message}", ex);
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    public string Credit { get; }

    public int FinestLevel { get; }

    public byte[]? Read(TileId tile)
    {
        lock (guard)
        {
            select.Parameters["$level"].Value = tile.Level;
            select.Parameters["$column"].Value = tile.X;
            select.Parameters["$row"].Value = (1 << tile.Level) - 1 - tile.Y;
            try
            {
                watch.Restart();
                return select.ExecuteScalar() as byte[];
            }
            catch (SqliteException ex)
            {
                throw new InvalidDataException($"The archive cannot be read at {tile}: {ex.Message}", ex);
            }
        }
    }

    public void Dispose()
    {
        lock (guard)
        {
            select.Dispose();
            database.Dispose();
        }
    }

    private string? Metadata(string name)
    {
        using var command = database.CreateCommand();
        command.CommandText = "SELECT value FROM metadata WHERE name = $name";
        command.Parameters.AddWithValue("$name", name);
        return command.ExecuteScalar() as string;
    }

    private int FindFinestLevel()
    {
        using var command = database.CreateCommand();
        command.CommandText = "SELECT MAX(zoom_level) FROM tiles";
        return command.ExecuteScalar() is long level ? (int)level : 0;
    }
}
