using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data;

namespace DataModelTests.Items;

public class ConsumableItemDataTests
{
    [Fact]
    public void An_authored_item_keeps_the_data_of_its_kind()
    {
        FastSerializer.Init(force: false);
        var authored = JsonConvert.DeserializeObject<ConsumableItemData>(
            """{ "Resource": "Compass_L1", "Type": "Compass", "Compass": { "AddChestRange": 5 }, "CatchIncreasedTime": {} }""")!;
        authored.CalculateValues(new());

        var read = FastSerializer.DeserializeStatic<ConsumableItemData>(FastSerializer.SerializeStatic(authored))!;
        Assert.Equal(1, read.Level);
        Assert.Equal(5, read.Get<CompassItemData>()!.AddChestRange);
        Assert.Null(read.Compass);
        Assert.Throws<InvalidCastException>(() => read.Get<MagicWandItemData>());
    }

    [Fact]
    public void An_item_of_a_plain_kind_has_no_further_data()
    {
        var item = new ConsumableItemData { Type = ConsumableItemType.VIP, Compass = new() };
        item.CalculateValues(new());
        Assert.Null(item.Get<CompassItemData>());
    }
}
