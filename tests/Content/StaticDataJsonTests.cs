using RuvAzor.Data;
using RuvAzor.Host;

namespace ContentTests;

public class StaticDataJsonTests
{
    [Theory]
    [InlineData("[]", "File bad.json: The first line must name")]
    [InlineData("//@[]\n[]", "File bad.json: The first line must name")]
    [InlineData("//@[RuvAzor.Data.Nonsense]\n[]", "File bad.json: Cannot find type 'RuvAzor.Data.Nonsense'")]
    [InlineData("//@[System.Diagnostics.Process]\n[]", "File bad.json: Cannot find type 'System.Diagnostics.Process'")]
    [InlineData("//@[RuvAzor.Data.ChestData]\n[ {", "Error loading JSON from 'bad.json': ")]
    [InlineData("//@[RuvAzor.Data.ChestData]\n", "Error loading JSON from 'bad.json': The file is empty")]
    [InlineData("//@[RuvAzor.Data.ChestData]\n[{ \"Rarty\": 1 }]", "Error loading JSON from 'bad.json': Could not find member 'Rarty'")]
    [InlineData("//@[RuvAzor.Data.SettingsData]\n{ \"MaxCreatureLevel\": \"many\" }", "Error loading JSON from 'bad.json': ")]
    [InlineData("//@[RuvAzor.Data.ResPriceData]\n[]", "Error loading JSON from 'bad.json': Property with [PrimaryKey] expected in class 'RuvAzor.Data.ResPriceData'")]
    [InlineData("//@[RuvAzor.Data.PetEggItemData]\n[]", "Error loading JSON from 'bad.json': Cannot find property in class 'FullClientData' with type 'RuvAzor.Data.PetEggItemData[]'")]
    [InlineData("//@[RuvAzor.Data.ChestData]\n[{ \"DataId\": 5 }]", "Error loading JSON from 'bad.json': An item with the same key")]
    public void A_bad_file_is_named_with_its_fault(string json, string expected)
    {
        var good = new JsonFileEntry { FileName = "good.json", Json = "//@[RuvAzor.Data.ChestData]\n[{ \"DataId\": 5 }]" };
        var fault = Assert.Throws<InvalidDataException>(() => StaticDataJson.LoadFromJSON([good, new JsonFileEntry { FileName = "bad.json", Json = json }]));
        Assert.StartsWith(expected, fault.Message);
    }

    [Fact]
    public void Files_of_one_table_follow_each_other()
    {
        var data = Load(
            "//@[RuvAzor.Data.PlayerLevelData]\n// why a level is hard\n[{ \"NeedExp\": 10 }, { \"NeedExp\": 20 }]",
            "//@[RuvAzor.Data.PlayerLevelData]\n[{ \"NeedExp\": 30 }]",
            "//@[RuvAzor.Data.UiUserEventData]\n[{ \"Event\": \"News\" }, { \"Event\": \"RateGame\" }]");

        Assert.Equal([10, 30, 60], data.PlayerLevels.Select(x => x.NeedExpTotal));
        Assert.Equal([1, 2], data.UserEvents.Values.Select(x => x.Priority));
    }

    private static FullClientData Load(params string[] files) =>
        StaticDataJson.LoadFromJSON([.. files.Select((x, i) => new JsonFileEntry { FileName = $"{i}.json", Json = x })]);
}
