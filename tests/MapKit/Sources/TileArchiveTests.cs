using System.Buffers.Binary;
using System.Text;
using MapKit;
using MapKitTests.Tiles;
using Microsoft.Data.Sqlite;

namespace MapKitTests.Sources;

public sealed class TileArchiveTests : IDisposable
{
    private const double Latitude = 37.7773;
    private const double Longitude = -122.4193;

    private static readonly GridPoint Shop = GridPoint.Of(new GlobalCoordinates(Latitude, Longitude));

    private readonly string folder = Directory.CreateTempSubdirectory("tiles").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("mbtiles", 14)]
    [InlineData("mbtiles", 16)]
    [InlineData("pmtiles", 14)]
    [InlineData("pmtiles", 15)]
    public void A_coarse_archive_puts_everything_where_it_is_on_Earth(string kind, int level)
    {
        using var source = TileSources.Open(Write(kind, level), folder);
        var mesh = new TileMesher().Build(Shop.Tile, source.Read(Shop.Tile), "de");

        Assert.Equal("© Map & Friends", source.Credit);
        var found = Assert.Single(mesh.PointsOfInterest);
        Assert.Equal(("ice_cream", "Eispalast"), (found.Kind, found.Name));
        Assert.InRange(Metres(found.Place), 0, 1);

        // The street runs through the shop for 30 m to each side, so its middle is there.
        var street = mesh[MeshLayer.Road].SelectMany(x => x.Vertices.ToArray()).Select(x => x.Position).ToList();
        Assert.InRange(Metres(new(Shop.Tile.X + (street.Average(x => x.X) / GridPoint.TileEdge), Shop.Tile.Y + (street.Average(x => x.Z) / GridPoint.TileEdge))), 0, 1);
        Assert.Equal("Eisgasse", Assert.Single(mesh.Labels).Text);

        Assert.Null(source.Read(Shop.Tile.Neighbour(40, 0)));
    }

    [Theory]
    [InlineData("broken.mbtiles")]
    [InlineData("broken.pmtiles")]
    public void A_broken_archive_is_refused(string name)
    {
        string path = Path.Combine(folder, name);
        byte[] good = File.ReadAllBytes(Write(Path.GetExtension(name)[1..], 14));
        IEnumerable<byte[]> bent = name == "broken.pmtiles" ? Bend(good) : [];
        foreach (byte[] bad in bent.Concat([[], "not an archive at all"u8.ToArray(), good[..130], [.. good[..90], .. new byte[good.Length - 90]]]))
        {
            using (var file = File.Create(path))
                file.Write(bad);
            Assert.Throws<InvalidDataException>(() =>
            {
                using var source = TileSources.Open(path, folder);
                source.Read(Shop.Tile);
            });
        }
    }

    [Fact]
    public void An_endless_archive_is_given_up()
    {
        string path = Write("mbtiles", 14);
        using (var database = new SqliteConnection($"Data Source={path};Pooling=False"))
        {
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = """
                DROP TABLE tiles;
                CREATE VIEW tiles AS WITH RECURSIVE endless(n) AS (SELECT 0 UNION ALL SELECT n + 1 FROM endless)
                    SELECT abs(n) AS zoom_level, -abs(n) AS tile_column, abs(n) AS tile_row, NULL AS tile_data FROM endless;
                INSERT INTO metadata VALUES ('maxzoom', '14');
                """;
            command.ExecuteNonQuery();
        }

        using var archive = new MbTilesArchive(path, patience: TimeSpan.FromMilliseconds(10));
        Assert.Throws<InvalidDataException>(() => archive.Read(Shop.Tile));
    }

    /// <summary>A directory of 2^62 entries, a credit that is no text, and a tile that cannot be unpacked.</summary>
    private static IEnumerable<byte[]> Bend(byte[] good)
    {
        byte[] endless = [.. good];
        endless[16] = 12;
        TileWriter.Number(1UL << 62).ToArray().CopyTo(endless, 127);
        yield return endless;

        byte[] garbled = [.. good];
        garbled[garbled.AsSpan().IndexOf("©"u8)] = 0xff;
        yield return garbled;

        byte[] mispacked = [.. good];
        mispacked[98] = 3;
        mispacked.AsSpan((int)BinaryPrimitives.ReadInt64LittleEndian(good.AsSpan(56))).Fill(0xff);
        yield return mispacked;
    }

    private static double Metres(GridPoint place)
    {
        var (east, south) = Shop.MetresTo(place);
        return double.Hypot(east, south);
    }

    private static byte[] Tile(int level)
    {
        double scale = 1 << (GridPoint.Level - level);
        TilePoint At(double metresEast) => new(
            (int)Math.Round((((Shop.X + (metresEast / GridPoint.TileEdge)) / scale) - Math.Floor(Shop.X / scale)) * 4096),
            (int)Math.Round(((Shop.Y / scale) - Math.Floor(Shop.Y / scale)) * 4096));
        return TileWriter.Tile(
            TileWriter.Layer("transportation", 4096, TileWriter.Shape(ShapeKind.Line, [At(-30), At(30)], ("class", "minor"))),
            TileWriter.Layer("transportation_name", 4096, TileWriter.Shape(ShapeKind.Line, [At(-30), At(30)], ("name", "Ice Lane"), ("name:de", "Eisgasse"))),
            TileWriter.Layer("poi", 4096, TileWriter.Shape(ShapeKind.Point, [At(0)], ("class", "shop"), ("subclass", "Ice cream"), ("name", "Ice Palace"), ("name:de", "Eispalast"))));
    }

    private string Write(string kind, int level)
    {
        string path = Path.Combine(folder, $"{level}.{kind}");
        var id = Shop.Tile.Parent(GridPoint.Level - level);
        if (kind == "mbtiles")
            WriteDatabase(path, id);
        else
            WriteSingleFile(path, id);
        return path;
    }

    private static void WriteDatabase(string path, TileId id)
    {
        using var database = new SqliteConnection($"Data Source={path};Pooling=False");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = """
            CREATE TABLE metadata (name TEXT, value TEXT);
            CREATE TABLE tiles (zoom_level INTEGER, tile_column INTEGER, tile_row INTEGER, tile_data BLOB);
            INSERT INTO metadata VALUES ('format', 'pbf'), ('attribution', '<a href="x">&copy; Map &amp; Friends</a>');
            INSERT INTO tiles VALUES ($level, $column, $row, $data);
            """;
        command.Parameters.AddWithValue("$level", id.Level);
        command.Parameters.AddWithValue("$column", id.X);
        command.Parameters.AddWithValue("$row", (1 << id.Level) - 1 - id.Y);
        command.Parameters.AddWithValue("$data", Tile(id.Level));
        command.ExecuteNonQuery();
    }

    /// <summary>Header, a root directory that leads to a second one, metadata, and one tile.</summary>
    private static void WriteSingleFile(string path, TileId id)
    {
        ulong number = CurveNumber(id);
        byte[] tile = Tile(id.Level);
        byte[] leaf = Entries(number, 1, tile.Length);
        byte[] root = Entries(0, 0, leaf.Length);
        byte[] metadata = Encoding.UTF8.GetBytes("""{"attribution": "© Map &amp; Friends"}""");
        byte[] header = new byte[127];
        "PMTiles\x03"u8.CopyTo(header);
        long end = header.Length;
        foreach (var (offset, part) in new[] { (8, root), (24, metadata), (40, leaf), (56, tile) })
        {
            BinaryPrimitives.WriteInt64LittleEndian(header.AsSpan(offset), end);
            BinaryPrimitives.WriteInt64LittleEndian(header.AsSpan(offset + 8), part.Length);
            end += part.Length;
        }

        (header[97], header[98], header[99], header[101]) = (1, 1, 1, (byte)id.Level);
        using var file = File.Create(path);
        foreach (byte[] part in new[] { header, root, metadata, leaf, tile })
            file.Write(part);
    }

    private static byte[] Entries(ulong firstTile, ulong runLength, int length) =>
    [
        .. TileWriter.Number(1), .. TileWriter.Number(firstTile), .. TileWriter.Number(runLength), .. TileWriter.Number((ulong)length), .. TileWriter.Number(1),
    ];

    /// <summary>Walks the curve square by square from the top: each square is visited in the order that its turn asks for.</summary>
    private static ulong CurveNumber(TileId id)
    {
        ulong number = ((1UL << (2 * id.Level)) - 1) / 3;
        var (x, y) = (id.X, id.Y);
        for (int size = 1 << (id.Level - 1); size > 0; size /= 2)
        {
            var (right, low) = (x / size, y / size);
            number += (ulong)(size * (long)size) * (ulong)((right, low) switch { (0, 0) => 0, (0, 1) => 1, (1, 1) => 2, _ => 3 });
            (x, y) = (x % size, y % size);
            if (low == 0)
                (x, y) = right == 0 ? (y, x) : (size - 1 - y, size - 1 - x);
        }

        return number;
    }
}
