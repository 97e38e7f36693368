using OrvikClient.MainScreen;
using OrvikClient.Map;

namespace GameTests.Map;

public class PlaceWindowTests
{
    [Theory]
    [InlineData("52.5163, 13.3777")]
    [InlineData("https://maps.example/maps/place/Gate+2/@52.5163,13.3777,17z/data=!3m1")]
    [InlineData("https://maps.example/?mlat=52.5163&mlon=13.3777#map=19/52.5/13.4")]
    [InlineData("https://maps.example/?q=52.5163%2C13.3777")]
    public void A_place_is_read_from_whatever_a_map_gives(string text) => Assert.Equal(new Coordinates(52.5163, 13.3777), PlaceWindow.Find(text));

    [Theory]
    [InlineData("Main Street 5")]
    [InlineData("95.1, 13.3")]
    public void What_is_no_place_brings_nobody_anywhere(string text) => Assert.Null(PlaceWindow.Find(text));
}
