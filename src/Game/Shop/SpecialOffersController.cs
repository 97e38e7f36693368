using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>Offers for those who have run out of something: energy for the stone world, or bombs.</summary>
public sealed class SpecialOffersController : Singleton<SpecialOffersController>
{
    private static readonly LogCat Log = new("UI");

    private MapLayerType oldWorldLayer;

    /// <summary>-1 for none.</summary>
    private int oldEnergy = -1;

    /// <summary>Of the last film for energy, in real seconds since the start; 0 for none.</summary>
    private double lastEnergyRestorationOfferTime;

    private int sequentialMapCatchLosses;

    [Flags]
    private enum BombOfferTypes
    {
        None = 0,
        ExplosionBombs = 1,
        FreezeBombs = 2,
        RandomBombs = ExplosionBombs | FreezeBombs,
    }

    /// <summary>Energy may be offered for a film.</summary>
    public static bool CanShowEnergySpecialOffer
    {
        get => ClientSettings.CanShowEnergySpecialOffer.Value;
        private set => ClientSettings.CanShowEnergySpecialOffer.Value = value;
    }

    /// <summary>What catching takes in the world that the player is in; none where it takes nothing.</summary>
    public static ResourceType? EnergyType => StaticData.S.MapLayers.GetValueOrDefault(ClientProfile.S.CurrentWorld)?.EnergyType;

    private static SituationalOffersSettings Settings => StaticData.S.SituationalOffersSettings;

    /// <summary>One of the variants, each as often as its weight says.</summary>
    /// <param name="offer">None or an empty one gives none.</param>
    /// <param name="random">Gets a number of possibilities and chooses one of them, from 0 on.</param>
    public static BombOfferVariantSettings? ChooseVariant(BombOfferSettings? offer, Func<int, int> random)
    {
        if (offer?.Variants is not { Length: > 0 } variants)
            return null;
        int rest = variants.Sum(WeightOf), drawn = random(rest);
        return Array.FindLast(variants, x => drawn >= (rest -= WeightOf(x)));

        static int WeightOf(BombOfferVariantSettings x) => (int)MathF.Ceiling(x.Weight * 1000);
    }

    /// <summary>Who loses several creatures in a row gets an offer.</summary>
    public void ProcessMapCatchingResult(bool won) => sequentialMapCatchLosses = won ? 0 : sequentialMapCatchLosses + 1;

    /// <summary>Bombs for who needs them; none when it is not the time.</summary>
    public SingleItemData? GetAvailableBombsOffer()
    {
        var bombs = Settings.BombOffers;
        if (!StaticData.S.Settings.BombOffersAvailable
            || !ClientProfile.S.Tutorial.IsTutorialCompleted
            || (AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob) && sequentialMapCatchLosses < bombs.MinSequentialMapCatchingLosses))
            return null;
        int freeze = ClientProfile.S.GetResource(ResourceType.FreezeBomb), explosion = ClientProfile.S.GetResource(ResourceType.ExplosionBomb);
        var type = (freeze <= bombs.MaxFreezeBombsAmount ? BombOfferTypes.FreezeBombs : 0)
            | (explosion <= bombs.MaxExplosionBombsAmount ? BombOfferTypes.ExplosionBombs : 0);
        if (freeze + explosion >= bombs.TotalBombsLimit || type == BombOfferTypes.None || FindBombs(type) is not { } offer)
            return null;
        sequentialMapCatchLosses = 0;
        return offer;
    }

    /// <summary>Ends when the player has closed the offer.</summary>
    public async Task ShowOfferAsync(SingleItemData? offer)
    {
        if (!StaticData.S.Settings.BombOffersAvailable)
            return;
        if (offer == null)
        {
            Log.LogError("Can't show offer - invalid shop item data!");
            return;
        }

        var item = new AnalyticsParam(MetricaKeys.shopItemId, offer.DataId);
        AnalyticsController.TrackEvent(MetricaKeys.offersBombsShown, item);
        await WindowManager.S.PushModalWindowAsync<ShopItemWindow>(new ShopItemWindow.WindowArgs
        {
            Item = new ShopItemViewModel(offer),
            OnPurchased = () => AnalyticsController.TrackEvent(MetricaKeys.offersBombsClaimed, item),
        });
    }

    /// <summary>Follows the player's energy. Who runs out of it for the first time is offered some at once.</summary>
    public void CheckEnergy()
    {
        CanShowEnergySpecialOffer = TestEnergyOffer();
        if (ClientProfile.S.GetResource(ResourceType.StoneEnergy) >= 1 || TutorialHintType2.EnergyDepletion.IsCompleted() || !TopPanelOverlay.CanShowTutorialMessage())
            return;
        TutorialHintType2.EnergyDepletion.MakeCompleted();
        OfferEnergy();
    }

    public void OfferEnergy()
    {
        if (EnergyType != null)
            OfferEnergyAsync().RunInParrallel(configureAwait: true);
    }

    private static SingleItemData? FindBombs(BombOfferTypes type)
    {
        var bombs = Settings.BombOffers;
        var offer = type switch
        {
            BombOfferTypes.ExplosionBombs => bombs.ExplosionBombsOffer,
            BombOfferTypes.FreezeBombs => bombs.FreezeBombsOffer,
            _ => bombs.RandomBombsOffer,
        };
        if (ChooseVariant(offer, Engine.Luck.Next) is not { } variant)
            Log.LogError($"Failed to get bomb offer type {type} variant");
        else if (StaticData.S.ShopItems.GetValueOrDefault(variant.DataRef) is SingleItemData item)
            return item;
        else
            Log.LogError($"Can't get shop item data by id {variant.DataRef}");
        return null;
    }

    private static async Task OfferEnergyAsync()
    {
        TutorialHintType2.EnergyOfferWindow.MakeCompleted();
        AnalyticsController.TrackEvent(MetricaKeys.offersEnergyRestoreShown);
        await WindowManager.S.PushModalWindowAsync<EnergyRestorationOfferWindow>(new EnergyRestorationOfferWindow.WindowArgs
        {
            OnViewedVideoAd = () => S.RestoreEnergyAsync().RunInParrallel(configureAwait: true),
        });
    }

    /// <summary>An empty store of energy opens the offer, a good part of it ends it, and in between it stays as it is.</summary>
    private bool TestEnergyOffer()
    {
        if ((lastEnergyRestorationOfferTime != 0 && Frame.RealTime - lastEnergyRestorationOfferTime < Settings.EnergyRestoration.MinOfferPeriodInSeconds)
            || !AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob)
            || EnergyType is not { } type
            || !Client.S.Profile.IsEnergyRestoreVideoAvailable())
            return false;
        if (ClientProfile.S.CurrentWorld != oldWorldLayer)
            (oldWorldLayer, oldEnergy) = (ClientProfile.S.CurrentWorld, -1);
        int energy = ClientProfile.S.GetResource(type);
        if (energy == oldEnergy)
            return CanShowEnergySpecialOffer;
        oldEnergy = energy;
        return energy == 0 || (energy <= Settings.EnergyRestoration.EnergyThreshold && CanShowEnergySpecialOffer);
    }

    private async Task RestoreEnergyAsync()
    {
        bool isRestored = await Client.S.Profile.RestoreStoneEnergyAsync(rechargeForFree: false);
        lastEnergyRestorationOfferTime = Frame.RealTime;
        CanShowEnergySpecialOffer = false;
        if (isRestored)
            AnalyticsController.TrackEvent(MetricaKeys.offersEnergyRestoreClaimed);
        else
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);
    }
}
