using Desktop;
using OrvikClient.Map;
using Play;

namespace DesktopTests;

public class StartOptionsTests
{
    [Theory]
    [InlineData("52.5314,13.2963", 52.5314, 13.2963)]
    [InlineData("-90,-180", -90, -180)]
    public void A_place_is_read_as_maps_write_it(string text, double latitude, double longitude) =>
        Assert.Equal(new GlobalCoordinates(latitude, longitude), StartOptions.Parse(["--at", text]).At);

    [Theory]
    [InlineData("--at", "52.5314")]
    [InlineData("--at", "91,13")]
    [InlineData("--at", "NaN,13")]
    [InlineData("--at", "52,5314,13,2963")]
    [InlineData("--size", "800")]
    [InlineData("--seed", "many")]
    [InlineData("--colour", "red")]
    public void What_cannot_be_meant_is_refused(params string[] arguments) =>
        Assert.Throws<ArgumentException>(() => StartOptions.Parse(arguments));

    /// <summary>Or whoever has looked at the built-in town once, or mistyped an archive's name, would never see his own streets again.</summary>
    [Fact]
    public void The_source_of_the_streets_holds_for_one_start()
    {
        using var game = new PlayedGame(isHeadless: true);
        game.Change(x => x with { Tiles = "berlin.mbtiles" });
        game.Pass(0.1f);
        Assert.True(MapSource.IsReal);
        game.Change(x => x with { Tiles = null });
        game.Pass(0.1f);
        Assert.False(MapSource.IsReal);
    }
}
