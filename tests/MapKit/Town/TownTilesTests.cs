using MapKit;

namespace MapKitTests.Town;

public class TownTilesTests
{
    private readonly TownTiles town = new();

    [Fact]
    public void The_same_place_is_the_same_every_time()
    {
        var id = new TileId(16, 35202, 21492);
        var again = new TownTiles().Read(id)!.Tile;
        foreach (var (first, second) in town.Read(id)!.Tile.Layers.Zip(again.Layers))
        {
            Assert.Equal(first.Name, second.Name);
            Assert.Equal(first.Features.SelectMany(x => x.Points), second.Features.SelectMany(x => x.Points));
            Assert.Equal(first.Features.SelectMany(x => x.Properties), second.Features.SelectMany(x => x.Properties));
        }
    }

    [Theory]
    [InlineData(35202, 21492)]
    [InlineData(10512, 25340)]
    [InlineData(65534, 40000)]
    public void Streets_and_rivers_go_on_in_the_next_tile(int column, int row)
    {
        int crossings = 0;
        for (int east = 0; east < 3; east++)
        {
            for (int south = 0; south < 3; south++)
            {
                var id = new TileId(16, column, row).Neighbour(east, south);
                crossings += Compare(id, id.Neighbour(1, 0), x => x.X, x => x.Y);
                crossings += Compare(id, id.Neighbour(0, 1), x => x.Y, x => x.X);
            }
        }

        Assert.True(crossings > 150, $"Only {crossings} lines cross the borders");
    }

    /// <summary>Every line that crosses the far edge of one tile crosses the near edge of the next one at the same place.</summary>
    private int Compare(TileId first, TileId second, Func<TilePoint, int> across, Func<TilePoint, int> along)
    {
        int count = 0;
        foreach (string layer in new[] { "roads", "water" })
        {
            double[] here = Crossings(first, layer, 4096, across, along);
            double[] there = Crossings(second, layer, 0, across, along);
            Assert.Equal(here.Length, there.Length);
            Assert.All(here.Zip(there), x => Assert.Equal(x.First, x.Second, 1.5));
            count += here.Length;
        }

        return count;
    }

    private double[] Crossings(TileId id, string layer, int edge, Func<TilePoint, int> across, Func<TilePoint, int> along)
    {
        var found = new List<double>();
        foreach (var feature in town.Read(id)!.Tile[layer]?.Features ?? [])
        {
            var points = feature.Points;
            for (int i = feature.Kind == ShapeKind.Line ? 1 : 0; i < points.Length; i++)
            {
                var a = points[i == 0 ? points.Length - 1 : i - 1];
                var b = points[i];
                if (across(a) < edge != across(b) < edge)
                    found.Add(along(a) + ((along(b) - along(a)) * (double)(edge - across(a)) / (across(b) - across(a))));
            }
        }

        return [.. found.Where(x => x is > 0 and < 4096).Order()];
    }
}
