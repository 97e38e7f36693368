using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class LocalizerTests
{
    [Theory]
    [InlineData("Main/MapLayer/Ground", "Green World")]
    [InlineData(" main/maplayer/GROUND ", "Green World")]
    [InlineData("Main/Nothing", "?Main/Nothing?")]
    [InlineData(" ui_empty ", "")]
    [InlineData("", "")]
    public void A_key_gives_its_text(string key, string expected) => TestServer.Run(_ => Assert.Equal(expected, Localizer.Get(new LocKey(key))));

    [Fact]
    public void Records_speak_the_language_that_is_chosen() => TestServer.Run(_ =>
    {
        var creature = StaticData.S.Creatures.Values.First();
        var layer = StaticData.S.MapLayers[MapLayerType.StoneWorld];
        string english = creature.LocDescription;
        Localizer.SetLanguage(LocLanguage.DE);
        Assert.Equal("Steinwelt", layer.LocName);
        Assert.NotEqual(english, creature.LocDescription);
        Localizer.SetLanguage(LocLanguage.EN);
        Assert.Equal(english, creature.LocDescription);
    });

    [Fact]
    public void Broken_texts_are_told_and_leave_the_keys() => TestGame.Run(game =>
    {
        int changes = 0;
        Localizer.OnLanguageChanged += () => changes++;
        Localizer.Init([1, 2, 3], forceReload: false);
        Localizer.Init([1, 2, 3], forceReload: false);
        game.Log.ExpectError("Error loading localization");
        game.Log.ExpectError("Exception");
        Assert.Equal("?Key?", Localizer.Get(new LocKey("Key")));
        Assert.Equal(1, changes);
    });
}
