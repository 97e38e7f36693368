using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace GameTests.Shop;

public class OffersTests
{
    [Theory]
    [InlineData("gbc", "gcb")]
    [InlineData("gc", "cg")]
    [InlineData("cgc", "ccg")]
    [InlineData("gbw", "gbw")]
    public void A_packs_creatures_stand_where_they_are_seen(string given, string expected)
    {
        var rewards = given.Select(x => new RewardInfo { Type = x == 'c' ? RewardType.Creature : RewardType.SoftCurrency, Amount = x }).ToArray();
        Assert.Equal(expected, string.Concat(StarterPackWindow.Order(rewards).Select(x => (char)x.Amount)));
    }

    [Theory]
    [InlineData(4, 1080, "")]
    [InlineData(1, 2400, "")]
    [InlineData(2, 2400, "2")]
    [InlineData(4, 2400, "13")]
    [InlineData(4, 3300, "4")]
    public void A_broad_shop_has_its_offers_side_by_side(int count, float width, string rows)
    {
        var offers = Enumerable.Range(0, count).Select(x => new ShopVIPViewModel(new SingleItemData { DataId = x })).ToArray<IListViewModel>();
        var arranged = ShopOffersRowViewModel.Arrange(offers, width, _ => null!).ToArray();
        Assert.Equal(rows, string.Concat(arranged.OfType<ShopOffersRowViewModel>().Select(x => x.Offers.Count)));
        Assert.Equal(offers, arranged.SelectMany(x => x is ShopOffersRowViewModel row ? row.Offers.Select(y => y.Offer) : [x]));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(499, 1)]
    [InlineData(500, 2)]
    [InlineData(750, 3)]
    public void Heavier_bombs_are_offered_more_often(int drawn, int expected)
    {
        var offer = new BombOfferSettings { Variants = [new() { DataRef = 1, Weight = 0.5f }, new() { DataRef = 2, Weight = 0.25f }, new() { DataRef = 3, Weight = 0.0001f }] };
        Assert.Equal(expected, SpecialOffersController.ChooseVariant(offer, sum => drawn < sum ? drawn : -1)!.DataRef);
    }

    [Fact]
    public void A_pack_offers_itself_once_and_goes_when_its_time_is_over() => MapGame.Run(map =>
    {
        var pack = StaticData.S.RemoteGameData.BonusPacks.First(x => x.CanBeReactivated && x.Category == ShopCategoryType.BonusPacks && x.AvailableToPlayer);
        var offer = new BonusPackEvent();
        Assert.False(offer.CanShow(new BonusPackEvent.Args(pack)));

        ClientProfile.S.Shop.ShopItems.Add(new ShopItemInfo { DataRef = pack.DataId, ActivationTimeUTC = GameplayTime.UtcTicks - pack.ActiveTimeTicks + 5 * TimeSpan.TicksPerSecond });
        Assert.True(offer.CanShow(new BonusPackEvent.Args(pack)));
        StarterPackWindow.ShowStarterPackWindow(pack);
        map.Stage.Seconds(2);
        Assert.True(WindowManager.S.IsTopWindow<StarterPackWindow>());
        Assert.False(offer.CanShow(new BonusPackEvent.Args(pack)));

        map.Stage.Seconds(6);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    [Fact]
    public void Whoever_waits_for_energy_is_told_what_else_there_is_to_do() => MapGame.Run(map =>
    {
        TutorialHintType2.EnergyDepletion.MakeCompleted();
        map.Change(ResourceType.StoneEnergy, -ClientProfile.S.GetResource(ResourceType.StoneEnergy));
        map.Stage.Seconds(2);
        Assert.False(map.IsSeen("EnergyOfferIcon"));

        ClientProfile.S.CurrentWorld = MapLayerType.StoneWorld;
        map.Stage.Seconds(2);
        map.Find<EnergyOfferIcon>("EnergyOfferIcon").ShowGameActivityTooltip();
        map.Stage.Seconds(1);
        Assert.True(map.IsSeen("gameActivityTooltip"));
    });
}
