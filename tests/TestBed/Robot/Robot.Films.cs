using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

// What a film is watched for.
public sealed partial class Robot
{
    private static readonly TimeSpan FilmTime = TimeSpan.FromSeconds(10);

    private int catchesSinceFilm;

    /// <summary>Watches every film that is offered.</summary>
    public bool WatchesFilms { get; init; }

    /// <summary>The prize, the rest of the gift, goods of the shop, and new energy.</summary>
    public async Task TakeFilmOffersAsync()
    {
        if (!WatchesFilms)
            return;
        if (Game.IsAdsPrizeAvailable())
            await WatchAsync(async () => Done(await Game.TryGetAdsPrizeAsync(), "FilmPrize"));
        foreach (var slot in Me.Items.AdsGift?.Slots.Where(x => !x.IsRewarded).ToList() ?? [])
            await WatchAsync(async () => Done(await Game.GetAdsGiftSlotRewardAsync(new() { AdsGiftSlotType = slot.AdsGiftSlotType, IsForWatchingVideo = true }), "FilmGift"));
        foreach (var offer in Me.Shop.ShopItems.ToList())
        {
            if (!offer.PreventPurchase && StaticData.S.ShopItems.GetValueOrDefault(offer.DataRef) is { AvailableToPlayer: true, Price.VideoAdv: true } item && Needs(item))
                await WatchAsync(async () => Done(await Game.PurchaseItemAsync(offer.DataRef, videoViewed: true) != null, "FilmGoods"));
        }

        if (Me.GetResource(ResourceType.StoneEnergy) == 0 && Game.IsEnergyRestoreVideoAvailable())
            await WatchAsync(async () => Done(await Game.RestoreStoneEnergyAsync(rechargeForFree: false), "FilmEnergy"));
    }

    /// <summary>Some goods are to be had for a film by those only who have few of them.</summary>
    private static bool Needs(ShopItemData item) =>
        item.Price!.MinPlayerAmount == 0 || (item.Rewards[0].Type.TryToResourceType(out var type) && Me.GetResource(type) < item.Price.MinPlayerAmount);

    /// <summary>Twice of what can be doubled. For catches there is a film only now and then.</summary>
    private async Task DoubleAsync(RewardList? rewards, bool isCatch)
    {
        if (!WatchesFilms || rewards == null || !Game.IsRewardedVideoAvailable())
            return;
        var progress = Me.Progress;
        if (isCatch && (progress.MapCatchWins + progress.MapCatchLoses < Settings.CatchesAmountAfterTutorial || catchesSinceFilm++ < Settings.CatchesAmountBetweenAds))
            return;
        if (isCatch)
            catchesSinceFilm = 0;
        var doubled = new RewardList(rewards.RewardSourceType) { Rewards = rewards.Rewards.FindAll(x => x.Type != RewardType.Exp && x.Type != RewardType.Creature) };
        await WatchAsync(async () => Done(await Game.ApplyBonusRewardsAsync(doubled, useVideo: true), "FilmDouble"));
    }

    private async Task WatchAsync(Func<Task> takeAsync)
    {
        await client.Pass(FilmTime);
        await takeAsync();
        await client.HearAllAsync();
    }
}
