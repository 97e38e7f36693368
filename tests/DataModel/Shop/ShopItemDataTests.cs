using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace DataModelTests.Shop;

public class ShopItemDataTests
{
    public ShopItemDataTests() => FastSerializer.Init(false);

    [Fact]
    public void The_table_keeps_the_kinds_of_its_items()
    {
        var items = JsonConvert.DeserializeObject<ShopItemData[]>(
            """
            [{ "Type": "SingleItem", "DataId": 1, "Category": "Chests", "Item": { "Type": "Exp", "Amount": 3 } },
             { "Type": "BonusPack", "DataId": 2, "Category": "BonusPacks", "ActiveTimeSeconds": 3600, "GermanTitle": "Glück" }]
            """)!;
        byte[] bytes = FastSerializer.SerializeStatic(new FullClientData { ShopItems = items.ToDictionary(x => x.DataId) });
        var read = FastSerializer.DeserializeStatic<FullClientData>(bytes)!.ShopItems;
        Assert.Equal(3, Assert.IsType<SingleItemData>(read[1]).Rewards.Single().Amount);
        var pack = Assert.IsType<BonusPackData>(read[2]);
        Assert.Equal(TimeSpan.FromHours(1).Ticks, pack.ActiveTimeTicks);
        Assert.Equal(("Glück", ""), (pack.GetTitle(LocLanguage.DE), pack.GetTitle((LocLanguage)9)));
    }
}
