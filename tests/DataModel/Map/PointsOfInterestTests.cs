using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Map;

public class PointsOfInterestTests
{
    [Fact]
    public void Every_kind_finds_its_entry_after_authoring_and_after_reading()
    {
        var kinds = Enum.GetValues<PointOfInterestType>();
        var authored = new PointsOfterestSettings
        {
            Data = new() { PointsOfInterest = [new() { DataId = 1, POIKinds = kinds[..2] }, new() { DataId = 2, POIKinds = [kinds[2]] }] },
        };
        authored.CalculateValues(new());
        var read = FastSerializer.DeserializeStatic<PointsOfterestSettings>(FastSerializer.SerializeStatic(authored))!;

        foreach (var settings in new[] { authored, read })
            Assert.Equal([1, 1, 2], kinds[..3].Select(x => settings.Data.MapPointsOfInterest[x].DataId));
    }

    [Fact]
    public void A_kind_belongs_to_one_entry()
    {
        var kind = Enum.GetValues<PointOfInterestType>()[0];
        var settings = new PointsOfterestSettingsData { PointsOfInterest = [new() { POIKinds = [kind, kind] }] };
        byte[] bytes = FastSerializer.SerializeStatic(settings);
        Assert.Throws<BinSerializationException>(() => FastSerializer.DeserializeStatic<PointsOfterestSettingsData>(bytes));
    }

    [Fact]
    public void Names_need_an_english_one()
    {
        Assert.Null(MapPointOfInterestLocalizationData.ExtractData(new Dictionary<string, object> { ["name_ru"] = "Мост" }));
        Assert.Equal(
            new("Bridge", null),
            MapPointOfInterestLocalizationData.ExtractData(new Dictionary<string, object> { ["name_en"] = "Bridge", ["height"] = 3 }));
    }
}
