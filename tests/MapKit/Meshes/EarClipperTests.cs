using System.Numerics;
using MapKit;

namespace MapKitTests.Meshes;

public class EarClipperTests
{
    private readonly EarClipper clipper = new();

    public static TheoryData<string, float> Rings => new()
    {
        { "0,0 10,0 10,10 0,10", 100 },
        { "0,10 10,10 10,0 0,0", 100 },
        { "0,0 4,0 4,1 1,1 1,3 4,3 4,4 0,4", 10 },

        // A real house with a wall drawn there and back.
        { "4116,339 4128,337 4128,409 4128,406 4128,406 4128,373 4121,374 4116,339 4116,339", 341 },

        // Two squares that touch in one point, and two holes, one touching the outer ring.
        { "0,0 5,0 5,5 10,5 10,10 5,10 5,5 0,5", 50 },
        { "0,0 20,0 20,20 0,20|4,4 4,8 8,8 8,4|0,12 4,16 4,12", 400 - 16 - 8 },
    };

    [Theory]
    [MemberData(nameof(Rings))]
    public void The_triangles_cover_exactly_the_polygon(string rings, float area) =>
        Assert.Equal(area, Covered([.. rings.Split('|').Select(Ring)]), 0.001);

    [Fact]
    public void Big_stars_with_holes_are_covered_too()
    {
        var luck = new Random(3);
        for (int points = 12; points < 3000; points = points * 5 / 3)
        {
            Vector2[] star = Star(default, points, 100, 200, luck);
            Vector2[][] holes = [Star(new(-40, 0), 9, 10, 30, luck), Star(new(40, 5), points, 10, 30, luck), Star(new(0, 60), 5, 3, 9, luck)];
            double area = Math.Abs(Cutter.DoubleArea(star)) - holes.Sum(x => Math.Abs(Cutter.DoubleArea(x)));
            Assert.Equal(area / 2, Covered([star, .. holes]), area * 1e-4);
        }
    }

    [Fact]
    public void Nonsense_comes_to_an_end()
    {
        var luck = new Random(4);
        foreach (int points in new[] { 1, 2, 3, 20, 400, 20_000 })
            Covered([[.. Enumerable.Range(0, points).Select(_ => new Vector2(luck.Next(500), luck.Next(500)))]]);
    }

    private static Vector2[] Ring(string text) =>
        [.. text.Split(' ').Select(x => x.Split(',')).Select(x => new Vector2(int.Parse(x[0], null), int.Parse(x[1], null)))];

    private static Vector2[] Star(Vector2 middle, int points, float inner, float outer, Random luck) =>
    [
        .. Enumerable.Range(0, points)
            .Select(i => i * MathF.Tau / points)
            .Select(x => middle + (new Vector2(MathF.Cos(x), MathF.Sin(x)) * (inner + ((outer - inner) * luck.NextSingle())))),
    ];

    private double Covered(Vector2[][] rings)
    {
        Vector2[] points = [.. rings.SelectMany(x => x)];
        int[] ends = [.. rings.Select((_, i) => rings.Take(i + 1).Sum(x => x.Length))];
        double covered = 0;
        foreach (int[] triangle in clipper.Cut(points, ends).Chunk(3))
        {
            double area = Cutter.DoubleArea([points[triangle[0]], points[triangle[1]], points[triangle[2]]]) / 2;
            Assert.True(area >= -1e-3 || points.Length >= 400, $"A triangle of {area} lies on its back");
            covered += area;
        }

        return covered;
    }
}
