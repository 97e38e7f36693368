using System.Numerics;
using MapKit;

namespace MapKitTests.Meshes;

public class ObstaclesTests
{
    /// <summary>A house 20 metres long and 10 wide, turned by 45 degrees, seen from the west and 30 metres above the ground.</summary>
    [Theory]
    [InlineData(12, 130, 100, true)]
    [InlineData(12, 109, 100, true)]
    [InlineData(12, 80, 100, false)]
    [InlineData(12, 100, 100, true)]
    [InlineData(12, 200, 100, false)]
    [InlineData(30, 200, 100, true)]
    [InlineData(12, 130, 135, false)]
    [InlineData(12, 93, 107, false)]
    [InlineData(12, 106, 106, true)]
    public void A_house_hides_what_stands_in_it_or_close_behind_it(float height, float east, float south, bool isHidden)
    {
        var along = Vector2.Normalize(Vector2.One);
        Vector2 middle = new(100), length = along * 10, width = new Vector2(-along.Y, along.X) * 5;
        var plan = Plan.Of([middle - length - width, middle + length - width, middle + length + width, middle - length + width]);
        var obstacles = new Obstacles([new(plan, height), new(plan with { Middle = new(500) }, height)]);
        var found = new List<int>();

        obstacles.FindBetween(new(0, 30, 100), new(east, 0, south), found);

        Assert.Equal(isHidden ? [0] : [], found);
    }
}
