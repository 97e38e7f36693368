using GameTests.App;
using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace GameTests.Shop;

public class PurchaseTests
{
    private const long GemBundle = 62401;

    [Fact]
    public void The_price_follows_the_player() => MapGame.Run(_ =>
    {
        var item = new SingleItemData { DataId = 1, Item = new RewardInfo { Type = ResourceType.ExplosionBomb.ToRewardType(), Amount = 1 } };
        int owned = ClientProfile.S.GetResource(ResourceType.ExplosionBomb);
        Assert.True(owned > 0);
        var cases = new (PriceData Price, DynamicPriceType? Step, ShopPurchase.Offer Expected)[]
        {
            (new() { Type = PriceType.SoftCurrency, Amount = 5 }, null, ShopPurchase.Offer.Priced),
            (new() { IsFree = true }, null, ShopPurchase.Offer.Free),
            (new() { VideoAdv = true }, null, ShopPurchase.Offer.ForVideo),
            (new() { VideoAdv = true, MinPlayerAmount = owned }, null, ShopPurchase.Offer.Priced),
            (new() { VideoAdv = true, MinPlayerAmount = owned + 1 }, null, ShopPurchase.Offer.ForVideo),
            (new() { IsDynamic = true }, DynamicPriceType.Free, ShopPurchase.Offer.Free),
            (new() { IsDynamic = true, IsFree = true }, DynamicPriceType.VideoAdv, ShopPurchase.Offer.ForVideo),
            (new() { IsDynamic = true, IsFree = true }, DynamicPriceType.Currency, ShopPurchase.Offer.Priced),
            (new() { IsDynamic = true, IsFree = true }, null, ShopPurchase.Offer.Free),
        };
        Assert.All(cases, x =>
        {
            item.Price = x.Price;
            ClientProfile.S.Shop.ShopItems = x.Step is { } step ? [new ShopItemInfo { DataRef = 1, DynamicPriceType = step }] : [];
            Assert.Equal(x.Expected, ShopPurchase.GetOffer(item));
        });
    });

    [Fact]
    public void Who_has_just_become_a_VIP_is_not_asked_to_pay_again() => MapGame.Run(map =>
    {
        ServerProfile.S.ChangeResource(ResourceType.HardCurrency, 1000);
        IAPController.S.InitiatePurchase(VIPWindow.FindOffer()!, videoAdv: false);
        map.Stage.Until(Client.S.GameEventQueue.NextEventTypeIs<ItemPurchasedEvent>);
        VIPWindow.Open(VIPWindow.SourceTypes.ShopOffer);
        map.Stage.Seconds(3);
        Assert.True(WindowManager.S.IsTopWindow<VIPModeActivationWindow>());
    });

    /// <summary>The window stays where there is only something to log, and goes where the player is told.</summary>
    [Fact]
    public void A_refusal_says_why() => MapGame.Run(map =>
    {
        var item = (SingleItemData)StaticData.S.ShopItems[60301];
        var cases = new (ItemPurchaseStatus Status, string? Title, string? Error)[]
        {
            (ItemPurchaseStatus.NotEnoughResource, Localizer.Get(LocKeys.dlgNeedResTitle), null),
            (ItemPurchaseStatus.IsNotActive, Localizer.Get(LocKeys.dlgBuyTitle), null),
            (ItemPurchaseStatus.ItemNotFound, null, "Item not found"),
        };
        ClientProfile.S.ChangeResource(ResourceType.SoftCurrency, -ClientProfile.S.GetResource(ResourceType.SoftCurrency));
        foreach (var (status, title, error) in cases)
        {
            int left = 0;
            var refused = ShopPurchase.RefuseAsync(item, status, () => left++);
            map.Stage.Seconds(1);
            Assert.Equal((status, title != null), (status, DialogOverlay.S.IsDialogVisible));
            if (title != null)
                DialogOverlay.S.CancelDialog();
            map.Finish(refused);
            Assert.Equal(title != null ? 1 : 0, left);
            if (error != null)
                map.Log.ExpectError(error);
        }
    });

    [Fact]
    public void A_free_item_comes_once_however_fast_the_player_presses() => MapGame.Run(map =>
    {
        var free = ClientProfile.S.Shop.ShopItems.Select(x => StaticData.S.ShopItems[x.DataRef]).First(x => x.Price!.IsFree);
        var bomb = free.Rewards[0].Type.TryToResourceType(out var type) ? type : default;
        int before = ClientProfile.S.GetResource(bomb);
        IAPController.S.InitiatePurchase(free, videoAdv: false);
        IAPController.S.InitiatePurchase(free, videoAdv: false);
        map.Stage.Seconds(3);
        Assert.Equal(before + 1, ClientProfile.S.GetResource(bomb));
    });

    [Fact]
    public void What_a_film_brings_can_be_used_at_once() => MapGame.Run(map =>
    {
        var gift = StaticData.S.ShopItems.Values.OfType<SingleItemData>().First(x => x is { IsAutoActivated: true, Price.VideoAdv: true });
        IAPController.S.InitiatePurchase(gift, videoAdv: true);
        map.Stage.Until(WindowManager.S.IsTopWindow<GainRewardWindow>);
        map.Stage.Seconds(1);
        WindowManager.S.GetWindow<GainRewardWindow>()!.OnCloseClick();
        map.Stage.Seconds(2);
        Assert.NotEmpty(ClientProfile.S.Items.ActiveItems);
    });

    [Fact]
    public void Everything_in_the_shop_arrives() => MapGame.Run(map =>
    {
        var goods = StaticData.S.ShopItems.Values.OfType<SingleItemData>().Where(x => x.AvailableToPlayer).GroupBy(x => x.Item.Type).Select(x => x.First()).ToArray();
        int bought = 0;
        Client.S.GameEvents.OnItemPurchased += _ => bought++;
        foreach (var item in goods)
        {
            map.Change(ResourceType.SoftCurrency, 5000);
            map.Change(ResourceType.HardCurrency, 500);
            IAPController.S.InitiatePurchase(item, videoAdv: false);
            map.Stage.Seconds(3);
            WindowManager.S.PopAllWindows();
            map.Stage.Seconds(1);
        }

        Assert.Equal(goods.Length, bought);
    });

    [Fact]
    public void Players_never_see_what_costs_money() => MapGame.Run(_ =>
    {
        Assert.DoesNotContain(StaticData.S.ShopItems.Values.Concat(StaticData.S.RemoteGameData.BonusPacks), x => x is { AvailableToPlayer: true, Price.Type: PriceType.Real });
        Assert.False(IAPController.S.IsInitialized);
    });

    /// <summary>The game ends after the player has got his gems: before the store has heard of it, or in the moment when it does.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_paid_for_is_delivered_once(bool isConfirmed) => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("paid-").FullName, kept = Directory.CreateTempSubdirectory("kept-").FullName;
        BuildConfigManager.Config = new BuildConfig(0, isPublicBuild: false, areCheatsEnabled: false, isFpsCounterEnabled: false, areLogsEnabled: true);
        var store = new PayingStore { Confirming = () => Keep(folder, kept), IsDeaf = !isConfirmed };
        IAPController.Store = store;
        int gems;
        using (var started = StartedGame.OnMap(game, folder))
        {
            gems = ClientProfile.S.GetResource(ResourceType.HardCurrency);
            IAPController.S.InitiatePurchase(StaticData.S.ShopItems[GemBundle], videoAdv: false);
            started.Stage.Seconds(5);
            Assert.Equal(gems + 200, ClientProfile.S.GetResource(ResourceType.HardCurrency));
            Assert.Equal(isConfirmed, store.Unconfirmed.Count == 0);

            // Another payment for the same thing has yet to be delivered; only the first one counts twice.
            store.Unconfirmed.Add(new StorePurchase(store.Find(StaticData.S.ShopItems[GemBundle].Price!.StoreIdentifier)!, "late"));
        }

        store.IsDeaf = false;
        using (var restarted = new StartedGame(game, kept))
        {
            restarted.WaitForMap();
            restarted.Stage.Seconds(5);
            Assert.Equal(gems + 300, ClientProfile.S.GetResource(ResourceType.HardCurrency));
            Assert.Empty(store.Unconfirmed);
        }

        Directory.Delete(folder, recursive: true);
        Directory.Delete(kept, recursive: true);
    });

    [Fact]
    public void The_store_keeps_what_a_full_disk_does_not_take() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("paid-").FullName;
        BuildConfigManager.Config = new BuildConfig(0, isPublicBuild: false, areCheatsEnabled: false, isFpsCounterEnabled: false, areLogsEnabled: true);
        var store = new PayingStore { Confirming = static () => { } };
        IAPController.Store = store;
        using (var started = StartedGame.OnMap(game, folder))
        {
            string blocked = Path.Combine(folder, $"profile-{Server.S.SystemData.BuildVersion}.data.new");
            Directory.CreateDirectory(blocked);
            IAPController.S.InitiatePurchase(StaticData.S.ShopItems[GemBundle], videoAdv: false);
            started.Stage.Seconds(5);
            Assert.Single(store.Unconfirmed);
            game.Log.ExpectError("Profile caching write error");

            Directory.Delete(blocked);
            IAPController.S.Initialize(force: true);
            started.Stage.Seconds(5);
            Assert.Empty(store.Unconfirmed);
        }

        Directory.Delete(folder, recursive: true);
    });

    /// <summary>What is left of a game that is killed now.</summary>
    private static void Keep(string folder, string kept)
    {
        foreach (string file in Directory.GetFiles(folder))
            File.Copy(file, Path.Combine(kept, Path.GetFileName(file)), overwrite: true);
    }

    private sealed class PayingStore : IStore
    {
        private IStoreListener? listener;

        /// <summary>Hears no confirmation.</summary>
        public bool IsDeaf { get; set; }

        public required Action Confirming { get; init; }

        public List<StorePurchase> Unconfirmed { get; } = [];

        public void Initialize(IReadOnlyList<string> productIds, IStoreListener listener)
        {
            this.listener = listener;
            listener.OnInitialized();
            Unconfirmed.ToList().ForEach(listener.ProcessPurchase);
        }

        public StoreProduct? Find(string productId) => new(productId, "1", "EUR", 1, IsAvailable: true);

        public void Purchase(StoreProduct product)
        {
            Unconfirmed.Add(new StorePurchase(product, $"{Unconfirmed.Count}"));
            listener!.ProcessPurchase(Unconfirmed[^1]);
        }

        public void Confirm(StorePurchase purchase)
        {
            Confirming();
            if (!IsDeaf)
                Unconfirmed.Remove(purchase);
        }
    }
}
