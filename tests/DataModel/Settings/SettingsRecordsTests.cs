using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Settings;

public class SettingsRecordsTests
{
    public static TheoryData<IFastSerializable, string> Golden => new()
    {
        { new TierCounts { TierCounts3 = new(2, 5) }, "00" + "00" + "01" + "02000000" + "05000000" + "00" },
        { new MapGenerationData { GridCount = 300 }, "00000000" + "2C01" + new string('0', 56) },
        { new DefaultCharacterParams { ExorcismDamage = 7, AirDamage = 1 }, "00000000" + "01000000" + new string('0', 88) },
        { new DefaultPetParameters { ExorcismDamage = 7 }, "00000000" + "07000000" + new string('0', 112) },
        { new DefaultPlayerParams { RescuedCharacterDataRef = 1 }, "0000000000000000" + "0100000000000000" },
    };

    [Theory]
    [MemberData(nameof(Golden), DisableDiscoveryEnumeration = true)]
    public void The_bytes_are_the_formats(IFastSerializable record, string expected)
    {
        var buffer = new MemoryStream();
        record.Write(new BinaryWriter(buffer));
        Assert.Equal(expected, Convert.ToHexString(buffer.ToArray()));
    }

    [Theory]
    [InlineData(4, TierIdType.None)]
    [InlineData(5, TierIdType.Tier2)]
    [InlineData(10, TierIdType.Tier2)]
    [InlineData(11, TierIdType.Tier1)]
    public void The_first_tier_that_holds_the_level_counts(int level, TierIdType expected)
    {
        var tiers = new TiersData
        {
            Tiers =
            [
                new() { TierIdType = TierIdType.Tier2, Levels = new() { min = 10, max = 5 } },
                new() { TierIdType = TierIdType.Tier1, Levels = new(7, 20) },
            ],
        };
        Assert.Equal(expected, tiers.GetTierId(level));
        Assert.Equal(expected == TierIdType.Tier2, new TierCounts { TierCounts2 = new(1, 2) }.GetRange(expected).HasValue);
    }

    [Fact]
    public void A_character_takes_what_it_lacks_from_the_default_one()
    {
        var data = new FullClientData
        {
            Settings = new() { DefaultCharacterParams = new() { AirDamage = 3, FireDamage = 4, ExorcismDamage = 5, HumanWorldSpeed = 1.5f } },
        };
        var character = new CharacterData { DataId = 3, ElementsType = CharacterElementsType.Fire, FireDamage = 7, BaseDamage = -1 };
        character.CalculateValues(data);
        Assert.Equal(
            (3, 7, 5, -1, 1.5f),
            (character.AirDamage, character.FireDamage, character.ExorcismDamage, character.BaseDamage, character.HumanWorldSpeed));
        Assert.Equal("[#3 Fire]", character.ToString());
    }
}
