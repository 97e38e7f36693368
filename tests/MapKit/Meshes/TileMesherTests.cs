using System.Numerics;
using MapKit;
using MapKitTests.Tiles;

namespace MapKitTests.Meshes;

public class TileMesherTests
{
    private static readonly TileId West = new(16, 35202, 21492);

    /// <summary>Surveyed tiles both hold a house that stands over their border.</summary>
    [Fact]
    public void Two_tiles_build_one_house_over_their_border()
    {
        const int Width = 400;
        const int Depth = 200;
        double metre = GridPoint.TileEdge / 4096;
        double area = 0;
        var middles = new List<GridPoint>();
        foreach (var (tile, left) in new[] { (West, 4096 - 100), (West.Neighbour(1, 0), -100) })
        {
            var house = TileWriter.Shape(ShapeKind.Polygon, [new(left, 1000), new(left + Width, 1000), new(left + Width, 1000 + Depth), new(left, 1000 + Depth)], ("height", 12L));
            var decoded = VectorTileReader.Read(TileWriter.Tile(TileWriter.Layer("building", 4096, house)));
            var mesh = new TileMesher().Build(tile, new(decoded, TileSchema.Of(decoded)), "en");
            area += RoofArea(mesh);
            var plan = Assert.Single(mesh.Obstacles).Plan;
            middles.Add(new(tile.X + (plan.Middle.X / GridPoint.TileEdge), tile.Y + (plan.Middle.Y / GridPoint.TileEdge)));
            Assert.All(Corners(mesh, x => x.Surface == Surface.Wall && Math.Abs(x.NormalX) > 100), x => Assert.InRange(x.X, 1, GridPoint.TileEdge - 1));
        }

        Assert.Equal(Width * Depth * metre * metre, area, 0.5);

        // Or half of it would make way for something.
        Assert.Equal(0, middles[0].MetresTo(middles[1]).East, 0.001);
    }

    [Fact]
    public void Streets_are_named_in_the_games_language()
    {
        var town = new TownTiles();
        string[] Names(string language) => [.. new TileMesher().Build(West, town.Read(West), language).Labels.Select(x => x.Text)];
        Assert.Contains(Names("en"), x => x.EndsWith("Street", StringComparison.Ordinal) || x.EndsWith("Avenue", StringComparison.Ordinal));
        Assert.All(Names("ru"), x => Assert.InRange(x[0], 'А', 'Я'));
        Assert.Equal(Names("en"), Names("xx"));
    }

    [Theory]
    [InlineData("Kairo-Straße", "name=شارع القاهرة", "name:latin=Sharia al-Qahira", "name:de=Kairo-Straße")]
    [InlineData("Sharia al-Qahira", "name=شارع القاهرة", "name:latin=Sharia al-Qahira", "name_en=Cairo Street")]
    [InlineData("Cairo Street", "name=شارع القاهرة", "name:de=", "name_en=Cairo Street")]
    [InlineData(null, "name=شارع القاهرة")]
    public void A_street_has_the_first_name_that_can_be_written(string? expected, params string[] names)
    {
        var properties = names.Select(x => x.Split('=')).Select(x => (x[0], (object)x[1]));
        var street = TileWriter.Shape(ShapeKind.Line, [new(500, 2000), new(3500, 2000)], [("class", "minor"), .. properties]);
        var decoded = VectorTileReader.Read(TileWriter.Tile(TileWriter.Layer("transportation_name", 4096, street)));
        var mesh = new TileMesher().Build(West, new(decoded, TileSchema.Of(decoded)), "de", static x => x.All(letter => letter < '\u0500'));
        Assert.Equal(expected, mesh.Labels.Select(x => x.Text).Distinct().SingleOrDefault());
    }

    /// <summary>Whatever is left out with a block must not be missing elsewhere, nor half a tree.</summary>
    [Fact]
    public void Blocks_hold_every_triangle_and_whole_trees()
    {
        var mesh = new TileMesher().Build(West, new TownTiles().Read(West), "en");
        for (var layer = MeshLayer.Land; layer < MeshLayer.Count; layer++)
        {
            foreach (var part in mesh[layer])
            {
                int end = 0;
                foreach (var block in part.Blocks)
                {
                    Assert.Equal(end, block.FirstIndex);
                    end += block.IndexCount;
                    foreach (ushort index in part.Indexes[block.FirstIndex..end])
                        Assert.Equal(part.Vertices[index].Position, Vector3.Clamp(part.Vertices[index].Position, block.Min, block.Max));
                }

                Assert.Equal(part.IndexCount, end);
            }
        }

        Assert.Equal(Trunks(MeshLayer.Trees), Trunks(MeshLayer.FarTrees));

        Dictionary<int, int> Trunks(MeshLayer layer) => mesh[layer]
            .SelectMany(part => part.Blocks.Select(x => (x.Number, Count: part.Indexes[x.FirstIndex..(x.FirstIndex + x.IndexCount)].ToArray().Count(i => part.Vertices[i].Swatch == Swatch.Trunk))))
            .GroupBy(x => x.Number)
            .ToDictionary(x => x.Key, x => x.Sum(y => y.Count));
    }

    /// <summary>A main street crosses a lane on the border of two blocks.</summary>
    [Fact]
    public void What_lies_on_top_stays_there_when_triangles_are_sorted()
    {
        var part = new MeshPart();
        foreach (var (swatch, x) in new[] { (Swatch.MinorRoad, MeshBlock.Edge + 1), (Swatch.MinorRoad, 1), (Swatch.MajorRoad, MeshBlock.Edge - 1) })
        {
            part.Begin();
            part.Face([new(x, 0, 0), new(x, 0, 5), new(x + 5, 0, 5)], swatch, 0);
        }

        part.SortIntoBlocks(isFlat: true);
        Assert.Equal([0, 1, 0], part.Blocks.Select(x => x.Number));
        Assert.Equal([Swatch.MinorRoad, Swatch.MinorRoad, Swatch.MajorRoad], part.Blocks.Select(x => part.Vertices[part.Indexes[x.FirstIndex]].Swatch));
    }

    private static IEnumerable<Vector3> Corners(TileMesh mesh, Func<MapVertex, bool> choose) =>
        mesh[MeshLayer.Solid].SelectMany(x => x.Vertices.ToArray()).Where(choose).Select(x => x.Position);

    private static double RoofArea(TileMesh mesh)
    {
        double area = 0;
        foreach (var part in mesh[MeshLayer.Solid])
        {
            foreach (ushort[] triangle in part.Indexes.ToArray().Chunk(3))
            {
                if (part.Vertices[triangle[0]].Swatch != Swatch.FlatRoof)
                    continue;
                var (a, b, c) = (part.Vertices[triangle[0]].Position, part.Vertices[triangle[1]].Position, part.Vertices[triangle[2]].Position);
                float up = Vector3.Cross(b - a, c - a).Y;
                Assert.True(up > 0, "A roof can only be seen from below");
                area += up / 2;
            }
        }

        return area;
    }
}
