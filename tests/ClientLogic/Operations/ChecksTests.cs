using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace ClientLogicTests.Operations;

/// <summary>What windows ask before they offer something.</summary>
public class ChecksTests
{
    [Fact]
    public void A_creature_s_next_level_takes_money_copies_and_a_player_ahead_of_it() => TestClient.Run(client =>
    {
        var profile = ClientProfile.S;
        var species = StaticData.S.Creatures.AvailableToPlayer().First(x => x.BaseLevel < 5);
        profile.Progress.Resources.Clear();
        profile.Progress.Level = 6;
        var creature = new CollectedCreatureInfo { DataRef = species.DataId, Level = 5, CollectionState = CreatureCollectionState.Collected };
        profile.Collection.Creatures = [creature];

        var status = client.Profile.CheckCreatureUpgrade(species.DataId, out var currency, out int cost);
        Assert.Equal(
            CreatureUpgradeStatus.CanUpgrade | CreatureUpgradeStatus.NotEnoughCreaturesCount | CreatureUpgradeStatus.NotEnoughCurrency, status);
        Assert.Equal(StaticData.S.CreatureLevels[5].GetUpgradeLevelData(species.Rarity)!.Price, cost);

        creature.Count = 1000;
        status = client.Profile.CheckCreatureUpgrade(species.DataId, out _, out _);
        Assert.True(status.CanUpgradeNow());
        profile.ChangeResource(currency, cost);
        Assert.Equal(CreatureUpgradeStatus.CanUpgrade, client.Profile.CheckCreatureUpgrade(species.DataId, out _, out _));

        profile.Progress.Level = 5;
        Assert.Equal(CreatureUpgradeStatus.PlayerMaxLevel, client.Profile.CheckCreatureUpgrade(species.DataId, out _, out cost));
        Assert.Equal(0, cost);
        Assert.Equal(CreatureUpgradeStatus.CreatureNotCollected, client.Profile.CheckCreatureUpgrade(-1, out _, out _));
    });

    [Fact]
    public void An_ability_can_grow_as_long_as_the_rules_let_it() => TestClient.Run(async client =>
    {
        const long species = 1;
        await client.Server.Rules.CheatAsync("change-resources", "all,10000");
        await client.Server.Rules.CheatAsync("change-creatures", $"{species},1");
        ServerProfile.S.Collection.Creatures[0].Level = 3;
        await client.HearAllAsync();
        for (int level = 1; level <= 3; level++)
            Assert.True(await UpgradeAsync());
        Assert.False(await UpgradeAsync());
        client.Server.Game.Log.ExpectError("Cannot upgrade creature ability #1-Ultimate now");

        async Task<bool> UpgradeAsync()
        {
            bool isOffered = client.Profile.CheckAbilityUpgrade(species, CreatureAbilityType.Ultimate).CanUpgrade;
            Assert.Equal(isOffered, await client.Profile.UpgradeCreatureAbilityAsync(species, CreatureAbilityType.Ultimate));
            await client.HearAllAsync();
            return isOffered;
        }
    });

    [Theory]
    [InlineData(PriceType.Resource, false, false, null, false, ItemPurchaseStatus.UnknownCurrency)]
    [InlineData(PriceType.SoftCurrency, false, false, null, false, ItemPurchaseStatus.NotEnoughResource)]
    [InlineData(PriceType.HardCurrency, false, false, null, false, ItemPurchaseStatus.CanBuy)]
    [InlineData(PriceType.SoftCurrency, true, false, null, false, ItemPurchaseStatus.NotEnoughResource)]
    [InlineData(PriceType.SoftCurrency, true, false, null, true, ItemPurchaseStatus.CanBuy)]
    [InlineData(PriceType.SoftCurrency, false, true, DynamicPriceType.Free, false, ItemPurchaseStatus.CanBuy)]
    [InlineData(PriceType.SoftCurrency, false, true, DynamicPriceType.VideoAdv, true, ItemPurchaseStatus.CanBuy)]
    [InlineData(PriceType.SoftCurrency, true, true, DynamicPriceType.Currency, true, ItemPurchaseStatus.NotEnoughResource)]
    public void A_price_decides_who_can_buy(
        PriceType type, bool video, bool isDynamic, DynamicPriceType? step, bool forVideo, ItemPurchaseStatus expected) => TestClient.Run(client =>
    {
        const long id = 987654;
        StaticData.S.ShopItems[id] = new SingleItemData
        {
            DataId = id,
            Category = ShopCategoryType.VIP,
            Price = new PriceData { Type = type, Amount = 10, VideoAdv = video, IsDynamic = isDynamic },
            Item = new RewardInfo { Type = RewardType.Exp, Amount = 1 },
        };
        ClientProfile.S.Progress.Resources.Clear();
        ClientProfile.S.ChangeResource(ResourceType.SoftCurrency, 9);
        ClientProfile.S.ChangeResource(ResourceType.HardCurrency, 10);
        if (step is { } s)
            ClientProfile.S.Shop.ShopItems.Add(new ShopItemInfo { DataRef = id, DynamicPriceType = s });

        Assert.Equal(expected, client.Profile.CheckItemPurchase(id, forVideo));
        if (expected == ItemPurchaseStatus.UnknownCurrency)
            client.Server.Game.Log.ExpectError("Unknown price type");
    });

    [Fact]
    public void The_first_compass_reaches_farther_and_every_wand_hurts_more() => TestClient.Run(client =>
    {
        var profile = client.Profile;
        float distance = profile.CalcCatchingDistance();
        float damage = profile.CalcAdditionalDamage();
        var compass = Take(ConsumableItemType.Compass, 2);
        var wand = Take(ConsumableItemType.MagicWand, 2);
        Assert.Equal(distance + compass.Get<CompassItemData>()!.AddCatchingRange, profile.CalcCatchingDistance(), 3);
        Assert.Equal(damage + 2 * wand.Get<MagicWandItemData>()!.AddDamage, profile.CalcAdditionalDamage(), 3);
        Assert.True(profile.GetCompassData()!.AddCatchingRange > 0 && wand.Get<MagicWandItemData>()!.AddDamage > 0);

        compass.OnlyForLayer = MapLayerType.StoneWorld;
        Assert.Equal(distance, profile.CalcCatchingDistance(), 3);
        Assert.False(profile.CheckConsumableItemForUsing(compass.Resource, out _, out long remaining));
        Assert.Equal(TimeSpan.TicksPerHour, remaining);
    });

    [Fact]
    public void A_bonus_comes_with_the_day_and_not_after_24_hours() => TestClient.Run(client =>
    {
        var progress = ClientProfile.S.Progress;
        var midnight = GameplayTime.UtcNow.Date.AddDays(1);
        progress.NextDailyBonusIndex = 1;
        progress.LastDailyBonusUTC = midnight.AddMinutes(-1).Ticks;
        progress.RewardedVideoTimeUTC = midnight.AddDays(-1).Ticks;
        progress.RewardedVideoCount = 1000;

        GameplayTime.SetDebugOverrideTime(midnight.AddTicks(-1).Ticks);
        Assert.False(client.Profile.IsDailyBonusAvailable());
        Assert.Equal(0, client.Profile.GetRewardedVideoCount());
        GameplayTime.SetDebugOverrideTime(midnight.Ticks);
        Assert.True(client.Profile.IsDailyBonusAvailable());
        Assert.Equal(StaticData.S.Settings.MaxRewardedVideos, client.Profile.GetRewardedVideoCount());
    });

    private static ConsumableItemData Take(ConsumableItemType type, int count)
    {
        var data = StaticData.S.ConsumableItems.Values.First(x => x.Type == type);
        long now = GameplayTime.UtcTicks;
        for (int i = 0; i < count; i++)
        {
            ClientProfile.S.Items.ActiveItems.Add(new ConsumableItemInfo
            {
                Type = type,
                ItemLevel = data.Level,
                StartActionTimeUTC = now,
                EndActionTimeUTC = now + TimeSpan.TicksPerHour,
            });
        }

        return data;
    }
}
