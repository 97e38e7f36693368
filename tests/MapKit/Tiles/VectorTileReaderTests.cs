using System.IO.Compression;
using MapKit;

namespace MapKitTests.Tiles;

public class VectorTileReaderTests
{
    private static readonly TileFeature House = new(
        99,
        ShapeKind.Polygon,
        [new(0, 0), new(40, 0), new(40, 40), new(0, 40), new(10, 10), new(10, 20), new(20, 20), new(-5, 4200), new(50, 4200), new(50, 4300)],
        [4, 7, 10],
        [new("height", 12.5), new("name", "Кленовая"), new("levels", -3L), new("flat", true), new("share", 0.25f)]);

    private static readonly byte[] Good = TileWriter.Tile(
        TileWriter.Layer("buildings", 4096, House),
        TileWriter.Layer("roads", 512, TileWriter.Shape(ShapeKind.Line, [new(1, 2), new(-3, 400)], ("kind", "path"))));

    [Fact]
    public void A_packed_tile_gives_back_what_was_drawn()
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionMode.Compress))
            gzip.Write(Good);
        var tile = VectorTileReader.Read(packed.ToArray());

        var house = Assert.Single(tile["buildings"]!.Features);
        Assert.Equal(99UL, house.Id);
        Assert.Equal(House.Points, house.Points);
        Assert.Equal(House.PartEnds, house.PartEnds);
        Assert.Equal(House.Properties, house.Properties);
        Assert.Equal(12.5, house.Number("height"));
        Assert.True(house.Flag("flat"));
        Assert.Equal(512, tile["roads"]!.Extent);
        Assert.Null(tile["water"]);
    }

    [Fact]
    public void A_tile_cut_short_or_bent_is_read_or_refused_and_never_more()
    {
        for (int cut = 1; cut < Good.Length; cut++)
            ReadOrRefuse(Good[..cut]);
        var luck = new Random(1);
        for (int i = 0; i < 1000; i++)
        {
            byte[] bent = [.. Good];
            for (int k = 0; k < 3; k++)
                bent[luck.Next(bent.Length)] = (byte)luck.Next(256);
            if (ReadOrRefuse(bent) is { } tile)
                new TileMesher().Build(new(16, 35000, 21000), new(tile, TileSchema.Of(tile)), "en");
        }
    }

    [Fact]
    public void A_count_that_lies_costs_one_feature_and_no_memory()
    {
        byte[] shape = [.. TileWriter.Number(1 | (1UL << 31)), 2, 2];
        byte[] feature = [.. TileWriter.Number(3 << 3), .. TileWriter.Number(2), .. TileWriter.Block(4, shape)];
        byte[] layer = [.. TileWriter.Block(1, "roads"u8.ToArray()), .. TileWriter.Block(2, feature)];
        Assert.Empty(VectorTileReader.Read(TileWriter.Tile(layer))["roads"]!.Features);
    }

    private static VectorTile? ReadOrRefuse(byte[] bytes)
    {
        try
        {
            return VectorTileReader.Read(bytes);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }
}
