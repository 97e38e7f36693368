using System.Numerics;
using MapKit;

namespace MapKitTests.Meshes;

public class WorldRulerTests
{
    private static readonly TileId West = new(16, 35202, 21492);

    /// <summary>A street over the border of two tiles, as each of them sees it: drawn from another side and cut at another place.</summary>
    [Fact]
    public void The_rhythm_of_a_street_goes_on_in_the_next_tile()
    {
        var edge = new Vector2((float)GridPoint.TileEdge, 0);
        List<Vector2> seenFromWest = [new(500, 100), new(580, 130), new(634, 190)];
        List<Vector2> seenFromEast = [new Vector2(700, 190 + (66 * 60f / 54)) - edge, seenFromWest[1] - edge, Vector2.Lerp(seenFromWest[0], seenFromWest[1], 0.7f) - edge];

        var west = new WorldRuler(West).Marks(seenFromWest, 9).ToDictionary(x => (x.Mark, x.Segment == 0), x => (x.Place, x.Along));
        var east = new WorldRuler(West.Neighbour(1, 0)).Marks(seenFromEast, 9).ToDictionary(x => (x.Mark, x.Segment == 1), x => (Place: x.Place + edge, x.Along));
        var common = west.Keys.Intersect(east.Keys).ToList();
        Assert.True(common.Count >= 7, $"{common.Count} marks in common");
        Assert.All(common, x => Assert.InRange(Vector2.Distance(west[x].Place, east[x].Place) + Vector2.Distance(west[x].Along, east[x].Along), 0, 0.01));
    }

    [Fact]
    public void Dashes_keep_their_length_round_a_bend()
    {
        var dashes = new WorldRuler(West).Dashes([new(0, 0), new(40, 10), new(80, 40), new(200, 40)], 9, 3.2).ToList();
        double drawn = dashes.Sum(x => Vector2.Distance(x.Start, x.End));
        Assert.InRange(drawn, 200 * 3.2 / 9 * 0.95, 211 * 3.2 / 9 * 1.1);
        Assert.All(dashes, x => Assert.InRange(Vector2.Distance(x.Start, x.End), 0, 3.21f));
    }
}
