using GameTests.Map;
using OrvikClient.Bag;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.Bag;

public class InventoryTests
{
    private static readonly ResourceType TreasureMap = new("TreasureMap");

    private static readonly string[] OtherTabs = ["tabConsumables", "tabMagicalItems", "tabStones", "tabEquipment"];

    private static InventoryWindow Window => WindowManager.S.GetWindow<InventoryWindow>()!;

    private static InventoryItemsRowViewModel[] Rows => [.. Enumerable.Range(0, Window.TotalCount).Select(Window.GetItemData).OfType<InventoryItemsRowViewModel>()];

    private static IEnumerable<ResourceType> Shown => Rows.SelectMany(x => x.Items).Where(x => x.Data != null).Select(x => x.Data!.resType);

    [Fact]
    public void Groups_show_what_the_player_has_and_what_he_can_always_have() => MapGame.Run(map =>
    {
        map.Change(ResourceType.PetEgg_001, 1);
        map.Change(ResourceType.PetDragon_002, 1);
        WindowManager.S.PushWindow<InventoryWindow>();
        map.Stage.Seconds(1);
        Assert.Contains(ResourceType.ExorcismAmulet, Shown);
        Assert.DoesNotContain(TreasureMap, Shown);
        Assert.True(Rows.Length >= 5);
        Assert.All(Rows, x => Assert.Equal(4, x.Items.Count));

        map.Change(TreasureMap, 1);
        Assert.Contains(TreasureMap, Shown);

        Window.OnPetsTabClick();
        Assert.Equal([ResourceType.PetEgg_001], Shown);
    });

    [Fact]
    public void For_the_nest_there_are_only_eggs_and_the_next_time_everything_again() => MapGame.Run(map =>
    {
        WindowManager.S.PushWindow<InventoryWindow>(InventoryWindow.WindowArgs.ForIncubator);
        map.Stage.Seconds(1);
        foreach (string tab in OtherTabs)
            map.Click(tab);
        Assert.Equal(ResourceTypeGroups.Pets, Window.CurrentGroupType);

        WindowManager.S.PopAllWindows();
        map.Stage.Seconds(1);
        WindowManager.S.PushWindow<InventoryWindow>();
        map.Stage.Seconds(1);
        Assert.Equal(ResourceTypeGroups.Consumables, Window.CurrentGroupType);
        foreach (string tab in OtherTabs)
        {
            var before = Window.CurrentGroupType;
            map.Click(tab);
            Assert.Equal(tab == OtherTabs[0], Window.CurrentGroupType == before);
        }
    });
}
