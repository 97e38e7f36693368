using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data;

namespace DataModelTests.Rewards;

public class RewardDataListTests
{
    private readonly FullClientData data = new()
    {
        Rewards = { [17] = new RewardPresetData { DataId = 17, Rewards = [new RewardData { Weight = 1 }, new RewardData()] } },
    };

    public RewardDataListTests() => GameDataBindable.Reset();

    [Fact]
    public void A_list_shares_the_entries_of_its_preset_and_stays_a_reference()
    {
        var authored = JsonConvert.DeserializeObject<RewardDataList>("17")!;
        byte[] bytes = FastSerializer.SerializeStatic(authored);
        Assert.Equal("010001" + "00" + "1100000000000000", Convert.ToHexString(bytes));

        var read = FastSerializer.DeserializeStatic<RewardDataList>(bytes)!;
        Assert.True(read.IsEmpty);
        GameDataBindable.ResolveAll(data);
        Assert.Same(data.Rewards[17].Rewards, read.ItemsList);
        Assert.True(read.WeightedSelect);
        Assert.Equal(bytes, FastSerializer.SerializeStatic(read));
        Assert.Equal("17", JsonConvert.SerializeObject(read));
    }

    [Fact]
    public void A_list_with_its_own_entries_needs_no_preset()
    {
        var own = JsonConvert.DeserializeObject<RewardDataList>(
            """[{ "Type": "Exp", "Count": [5, 9] }, { "Type": "Chest", "Weight": 2, "RandomItems": 17 }]""")!;
        GameDataBindable.ResolveAll(data);
        Assert.Equal((RewardType.Exp, new Range(5, 9), true), (own.ItemsList[0].Type, own.ItemsList[0].Count, own.ItemsList[0].Visible));
        Assert.False(own.WeightedSelect);
        Assert.True(own.ItemsList[1].HasMultipleItems);

        byte[] bytes = FastSerializer.SerializeStatic(own);
        Assert.Equal(bytes, FastSerializer.SerializeStatic(FastSerializer.DeserializeStatic<RewardDataList>(bytes)));
        GameDataBindable.Reset();
        var nothing = new RewardDataList();
        GameDataBindable.ResolveAll(data);
        Assert.True(nothing.IsEmpty);
    }

    [Fact]
    public void An_unknown_preset_is_named_once()
    {
        _ = new RewardDataList(18);
        var error = Assert.Throws<InvalidOperationException>(() => GameDataBindable.ResolveAll(data));
        Assert.Equal("Reward preset #18 does not found in json files!", error.Message);
        GameDataBindable.ResolveAll(data);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("\"seventeen\"")]
    [InlineData("[{ \"Count\": [] }]")]
    public void Other_json_is_refused(string json) =>
        Assert.StartsWith(
            "Error parsing RewardDataList from '",
            Assert.Throws<FormatException>(() => JsonConvert.DeserializeObject<RewardDataList>(json)).Message,
            StringComparison.Ordinal);
}
