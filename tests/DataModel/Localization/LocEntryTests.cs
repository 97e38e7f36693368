using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Localization;

public class LocEntryTests
{
    private static readonly TagReplacement[] Tags =
        [new TagDescription("$(AMOUNT)").To(5), new TagDescription("$(unit)").To("$(when)"), new TagDescription("$(When)").To(7L)];

    [Theory]
    [InlineData("$(Amount) of $(amount), $(Unit)", "5 of 5, 7")]
    [InlineData("Nothing to fill in", "Nothing to fill in")]
    [InlineData("", null)]
    public void Placeholders_are_filled_in_one_after_the_other_in_any_letter_case(string text, string? expected)
    {
        var entry = new LocEntry { key = "a", data = new TranslationData { text = ["", text] } };
        Assert.Equal(expected, entry.Get(LocLanguage.RU, Tags));
        Assert.Null(entry.Get(LocLanguage.EN, Tags));
        Assert.Null(entry.Get(LocLanguage.FR, Tags));
    }

    [Theory]
    [InlineData(LocLanguage.EN, "0 chests, 1 chest, 2 chests, 5 chests, 11 chests, 21 chests, 112 chests")]
    [InlineData(LocLanguage.RU, "0 сундуков, 1 сундук, 2 сундука, 5 сундуков, 11 сундуков, 21 сундук, 112 сундуков")]
    [InlineData(LocLanguage.DE, "0 Truhen, 1 Truhe, 2 Truhen, 5 Truhen, 11 Truhen, 21 Truhen, 112 Truhen")]
    [InlineData(LocLanguage.FR, "0 coffre, 1 coffre, 2 coffres, 5 coffres, 11 coffres, 21 coffres, 112 coffres")]
    public void Words_follow_their_number(LocLanguage language, string expected)
    {
        string[] texts =
        [
            "$(Amount) $(amount|chest|chests)", "$(Amount) $(Amount|сундук|сундука|сундуков)", "$(Amount) $(Amount|Truhe|Truhen)", "$(Amount) $(Amount|coffre|coffres)",
        ];
        var entry = new LocEntry { data = new TranslationData { text = texts } };
        int[] numbers = [0, 1, 2, 5, 11, 21, 112];
        Assert.Equal(expected, string.Join(", ", numbers.Select(x => entry.Get(language, new TagDescription("$(Amount)").To(x)))));
    }

    [Fact]
    public void A_record_of_the_game_has_texts_by_attribute()
    {
        var entry = new EntityLocEntry
        {
            key = EntityLocEntry.MakeKey(LocCategory.Creatures, 7),
            data = [new LocEntry { key = "name", data = new TranslationData { text = ["Owl"] } }],
        };
        Assert.Equal("#Creatures#7", entry.key);
        Assert.Equal("Owl", entry.Get(LocLanguage.EN, EntityLocType.Name));
        Assert.Equal("?Desc?", entry.Get(LocLanguage.EN, EntityLocType.Desc));
        Assert.Equal("??", entry.Get(LocLanguage.EN, EntityLocType.Empty));
        Assert.Equal("#Campaigns#1#2", EntityLocEntry.MakeKey(LocCategory.Campaigns, 1, 2));
        Assert.Equal("[Main/MapLayer/Ground]", new LocKey("Main", "MapLayer", MapLayerType.Ground).ToString());
    }

    [Fact]
    public void All_texts_keep_their_bytes()
    {
        var texts = new LocDataStorage { SimpleKeys = [new LocEntry { key = "k", data = new TranslationData { text = ["é"] } }] };
        Assert.Equal(
            "010001" + "01000000" + "01" + "016B" + "01" + "01000000" + "02C3A9" + "00000000",
            Convert.ToHexString(FastSerializer.SerializeStatic(texts)));
    }
}
