using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class ShopTests
{
    private const long FreeBomb = 60101;
    private const long BlastBombs = 60201;
    private const long CrystalChest = 61001;
    private const long SmallGems = 61201;
    private const long BigGems = 61301;
    private const long VIPDay = 61801;

    private static ProfileShop Shop => ServerProfile.S.Shop;

    [Theory]
    [InlineData(BlastBombs, 119, false)]
    [InlineData(BlastBombs, 120, true)]
    [InlineData(FreeBomb, 0, true)]
    [InlineData(CrystalChest, 600, true)]
    [InlineData(999_999, 1000, false)]
    public void A_purchase_is_paid_in_full_or_changes_nothing(long item, int money, bool isBought) => TestServer.Run(async server =>
    {
        SetMoney(ResourceType.SoftCurrency, money);
        int bombs = ServerProfile.S.GetResource(ResourceType.ExplosionBomb);
        var result = await server.Rules.PurchaseItemAsync(item, videoViewed: false);
        Assert.Equal(isBought, result != null);
        if (isBought)
        {
            var bought = Assert.Single(server.Client.Of<ItemPurchasedEvent>());
            Assert.Equal(bought.Rewards.GetAmount(RewardType.SoftCurrency), ServerProfile.S.GetResource(ResourceType.SoftCurrency));
            Assert.DoesNotContain(bought.Rewards.Rewards, x => x.Type == RewardType.Chest);
            Assert.Equal(GameplayTime.UtcTicks, result!.LastPurchaseTimeUTC);
        }
        else
        {
            Assert.Equal(item, Assert.Single(server.Client.Of<ItemPurchaseFailedEvent>()).DataRef);
            server.Game.Log.ExpectError(item == BlastBombs ? "Not enough money!" : "Item not found #999999");
            Assert.Equal(money, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
            Assert.Equal(bombs, ServerProfile.S.GetResource(ResourceType.ExplosionBomb));
            Assert.Equal(ProfileUpdateFlags.None, server.Client.Announced);
        }
    });

    [Fact]
    public void Whoever_buys_a_missing_chest_keeps_the_money() => TestServer.Run(async server =>
    {
        SetMoney(ResourceType.SoftCurrency, 600);
        ((SingleItemData)StaticData.S.ShopItems[CrystalChest]).Item.DataRef = 999_999;
        Assert.Null(await server.Rules.PurchaseItemAsync(CrystalChest, videoViewed: false));
        server.Game.Log.ExpectError("Chest #999999 not found for reward type Chest");
        Assert.Equal(600, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
    });

    [Fact]
    public void The_first_gems_count_double() => TestServer.Run(async server =>
    {
        SetMoney(ResourceType.SoftCurrency, 2000);
        SetMoney(ResourceType.HardCurrency, 0);
        await server.Rules.PurchaseItemAsync(SmallGems, videoViewed: false);
        Assert.Equal(20, ServerProfile.S.GetResource(ResourceType.HardCurrency));
        await server.Rules.PurchaseItemAsync(BigGems, videoViewed: false);
        Assert.Equal(45, ServerProfile.S.GetResource(ResourceType.HardCurrency));
        Assert.Equal(10, ((SingleItemData)StaticData.S.ShopItems[SmallGems]).Item.Amount);
    });

    [Fact]
    public void A_day_as_guest_of_honour_starts_at_once() => TestServer.Run(async server =>
    {
        SetMoney(ResourceType.HardCurrency, 120);
        SetMoney(ResourceType.StoneEnergy, 5);
        await server.Rules.PurchaseItemAsync(VIPDay, videoViewed: false);
        Assert.Equal(StaticData.S.Resources[ResourceType.StoneEnergy].MaxAmount, ServerProfile.S.GetResource(ResourceType.StoneEnergy));
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.VIP));
        Assert.NotNull(await server.Rules.GetActiveVIPModeDailyRewardAsync());
    });

    /// <summary>First for free, then for a video, then for money.</summary>
    [Fact]
    public void A_dynamic_price_rises_with_every_purchase() => TestServer.Run(async server =>
    {
        SetMoney(ResourceType.SoftCurrency, 0);
        var price = StaticData.S.ShopItems[BlastBombs].Price!;
        (price.IsDynamic, price.AllowSinglePurchaseInDynamicState) = (true, true);
        Shop.ShopItems.Add(new ShopItemInfo { DataRef = BlastBombs });

        var free = await server.Rules.PurchaseItemAsync(BlastBombs, videoViewed: false);
        Assert.Equal((DynamicPriceType.VideoAdv, false), (free!.DynamicPriceType, free.PreventPurchase));
        Assert.True(server.Client.Of<ItemPurchasedEvent>().Single().IsFree);
        Assert.Null(await server.Rules.PurchaseItemAsync(BlastBombs, videoViewed: false));
        server.Game.Log.ExpectError("Not enough money!");
        Assert.True((await server.Rules.PurchaseItemAsync(BlastBombs, videoViewed: true))!.PreventPurchase);
    });

    [Fact]
    public void The_shelves_are_filled_anew_when_it_is_time() => TestServer.Run(async server =>
    {
        Assert.False(await server.Rules.CheckAndUpdateShopItemsAsync());
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        Assert.True(await server.Rules.CheckAndUpdateShopItemsAsync());
        Assert.False(await server.Rules.CheckAndUpdateShopItemsAsync());
        var slots = StaticData.S.ShopItemSlots;
        Assert.Equal(slots.Select(x => x.DataId).Order(), Shop.ShopItems.Select(x => x.SlotDataRef).Order());
        Assert.All(Shop.ShopItems, x => Assert.Contains(x.DataRef, slots.Single(y => y.DataId == x.SlotDataRef).ShopItemVariants));

        long free = Shop.ShopItems.Single(x => x.SlotDataRef == 601).DataRef;
        Assert.True((await server.Rules.PurchaseItemAsync(free, videoViewed: false))!.PreventPurchase);
        server.Game.Pass(TimeSpan.FromMinutes(StaticData.S.Settings.Shop.ShopUpdateMinutes));
        server.Rules.AllowShopUpdate(false);
        Assert.False(await server.Rules.CheckAndUpdateShopItemsAsync());
        server.Rules.AllowShopUpdate(true);
        Assert.True(await server.Rules.CheckAndUpdateShopItemsAsync());
        Assert.DoesNotContain(Shop.ShopItems, x => x.PreventPurchase);
        Assert.Equal(slots.Length, Shop.ShopItems.Count);
    });

    [Fact]
    public void An_offer_starts_after_its_delay_ends_and_comes_back() => TestServer.Run(async server =>
    {
        var (offer, follower) = (Pack(1), Pack(2));
        offer.ActivationDelaySeconds = 60;
        follower.ActivationLinkedOfferConditions = [new() { OfferRef = 1, DelayInSeconds = 30 }];
        StaticData.S.RemoteGameData.BonusPacks = [offer, follower];
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;

        Assert.Equal((false, false), await Look(0));
        Assert.Equal((false, false), await Look(59));
        Assert.Equal((true, false), await Look(1));
        Assert.Equal((true, false), await Look(100));
        Assert.Equal((false, false), await Look(1));
        Assert.Equal((false, true), await Look(30));
        Assert.Equal((false, true), await Look(99));

        // It rests for 200 seconds, and the delay starts anew.
        Assert.Equal((false, false), await Look(71));
        Assert.Equal((true, false), await Look(60));

        async Task<(bool Offer, bool Follower)> Look(int seconds)
        {
            server.Game.Pass(TimeSpan.FromSeconds(seconds));
            await server.Rules.CheckAndUpdateShopItemsAsync();
            return (Shop.IsActive(offer, GameplayTime.UtcTicks), Shop.IsActive(follower, GameplayTime.UtcTicks));
        }
    });

    [Fact]
    public void Offers_that_start_together_are_told_apart() => TestServer.Run(async server =>
    {
        BonusPackData[] offers = [Pack(1), Pack(2), Pack(3)];
        StaticData.S.RemoteGameData.BonusPacks = [.. offers];
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        await server.Rules.CheckAndUpdateShopItemsAsync();
        Assert.All(offers, x => Assert.True(Shop.IsActive(x, GameplayTime.UtcTicks)));
        Assert.Equal(offers.Length, offers.Select(x => Shop.GetItem(x)!.ActivationTimeUTC).Distinct().Count());
    });

    private static BonusPackData Pack(long id) => new()
    {
        DataId = id,
        AvailableToPlayer = true,
        Category = ShopCategoryType.BonusPacks,
        ActiveTimeSeconds = 100,
        ReactivationDelaySeconds = 200,
        CanBeReactivated = true,
    };

    private static void SetMoney(ResourceType type, int amount) =>
        ServerProfile.S.ChangeResource(type, amount - ServerProfile.S.GetResource(type));
}
