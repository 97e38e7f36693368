using MapKit;

namespace MapKitTests.Places;

public class GridPointTests
{
    [Theory]
    [InlineData(0, 1, 111_194.93, 0)]
    [InlineData(45, -90, -10_007_543.40, 5_615_231.12)]
    [InlineData(90, 0, 0, 20_015_086.80)]
    public void A_place_lies_where_the_games_plane_has_it(double latitude, double longitude, double x, double north)
    {
        var place = GridPoint.Of(new GlobalCoordinates(latitude, longitude));
        Assert.Equal(x, place.OnPlane.x, 0.01);
        Assert.Equal(north, place.OnPlane.y, 0.01);

        var back = GridPoint.Of(new Position2(x, north)).OnGlobe;
        Assert.Equal(Math.Min(latitude, 85.0511287798066), back.Latitude, 1e-6);
        Assert.Equal(longitude, back.Longitude, 1e-6);
    }

    [Fact]
    public void The_way_over_the_date_line_is_short()
    {
        var (east, south) = new GridPoint(65535.5, 100).MetresTo(new(0.5, 101));
        Assert.Equal(GridPoint.TileEdge, east, 1e-6);
        Assert.Equal(GridPoint.TileEdge, south, 1e-6);
        Assert.Equal(0, new TileId(16, 65535, 5).Neighbour(1, 0).X);
    }
}
