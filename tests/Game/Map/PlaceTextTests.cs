using OrvikClient.MainScreen;
using OrvikClient.Map;

namespace GameTests.Map;

public class PlaceTextTests
{
    [Theory]
    [InlineData("48.2082, 16.3738")]
    [InlineData("48.2082\u00b0 N, 16.3738\u00b0 E")]
    [InlineData("geo:48.2082,16.3738?z=17")]
    [InlineData("https://maps.example/#15.21/48.2082/16.3738")]
    [InlineData("https://maps.example/?mlat=48.2082&mlon=16.3738#map=19/48.2/16.4")]
    [InlineData("https://maps.example/?q=48.2082%2C16.3738")]
    [InlineData("https://maps.example/?ll=48.2082,16.3738&z=17")]
    [InlineData("https://maps.example/?cp=48.2082%7E16.3738&lvl=17")]
    [InlineData("https://maps.example/directions?to=ll.48.2082%2C16.3738")]
    [InlineData("https://maps.example/maps/place/Caf%C3%A9+2/@48.2101,16.3712,17z/data=!3m1!4b1!8m2!3d48.2082!4d16.3738")]
    [InlineData("https://maps.example/?x=16.3738&y=48.2082&z=17")]
    [InlineData("https://yandex.com/maps/?ll=16.3738%2C48.2082&z=17")]
    [InlineData("https://2gis.com/geo/70000001/16.3738%2C48.2082?m=16.37%2C48.20%2F17")]
    public void A_place_is_read_from_whatever_a_map_gives(string text) => Assert.Equal(new Coordinates(48.2082, 16.3738), PlaceText.Find(text));

    [Theory]
    [InlineData("-33.8688,151.2093", -33.8688, 151.2093)]
    [InlineData("33.8688\u00b0S 70.6693\u00b0W", -33.8688, -70.6693)]
    public void South_and_west_are_no_north_and_east(string text, double latitude, double longitude) =>
        Assert.Equal(new Coordinates(latitude, longitude), PlaceText.Find(text));

    [Theory]
    [InlineData("Main Street 5")]
    [InlineData("95.123, 13.345")]
    [InlineData("48.123, 213.345")]
    [InlineData("https://maps.example/#6.52/48.2/16.4")]
    [InlineData("100% 48.2%")]
    public void What_is_no_place_brings_nobody_anywhere(string text) => Assert.Null(PlaceText.Find(text));

    [Theory]
    [InlineData("Vienna", true)]
    [InlineData("Bäckerstraße 7", true)]
    [InlineData("http", false)]
    [InlineData("https://maps.example/vienna", false)]
    [InlineData("48.2082 N, 16", false)]
    public void A_name_is_told_from_an_address_that_is_still_being_typed(string text, bool isName) => Assert.Equal(isName, PlaceText.IsName(text));
}
