/*
 * Checks the projection between globe coordinates and a flat plane, the distances measured on that
 * plane, and the static offset that moves its origin.
 */
namespace CoreTests.Values;

public class GeoTests
{
    [Fact]
    public void The_plane_and_the_globe_give_each_other_back()
    {
        Assert.Equal(0, new GlobalCoordinates(0, 0).ToVector2().Length, 6);
        // One degree on a sphere of radius 6,371,000 metres is 6,371,000 * pi / 180 = 111,194.93.
        Assert.Equal(111_194.93, new GlobalCoordinates(0, 1).ToVector2().x, 2);
        var home = new GlobalCoordinates(59.93, 30.31);
        var before = home.ToVector2();
        try
        {
            // With home as the origin, home maps to zero and (300, -40) is a place near it. The
            // offset is static, so the finally block must clear it for other tests.
            GeoTypesExtensions.LocalSpaceOffset = before;
            Assert.Equal(0, home.ToVector2f().Length);
            var near = new Position2(300, -40).ToGlobal();
            Assert.Equal(300, near.ToVector2().x, 6);
            Assert.Equal(Math.Sqrt(300 * 300 + 40 * 40), home.DistanceTo(near), 6);
            Assert.Equal(near.DistanceTo(home), home.DistanceTo(near));
        }
        finally
        {
            GeoTypesExtensions.LocalSpaceOffset = default;
        }
    }

    [Fact]
    public void The_scale_grows_with_the_latitude_and_the_poles_are_out_of_reach()
    {
        double hundredMetres = 100 / 111_194.93;
        // The plane stretches by 1 / cos(latitude), which is 2 at 60 degrees, so 100 metres count
        // as 200.
        Assert.Equal(200, GeoTypesExtensions.Distance(60, 0, 60 + hundredMetres, 0), 0);
        Assert.Equal(85.0511287798066, new GlobalCoordinates(89, 5).ToVector2().ToGlobal().Latitude);
    }
}
