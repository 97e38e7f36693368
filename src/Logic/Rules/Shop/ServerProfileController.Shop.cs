/*
 * Sells one shop item or bonus pack to the player and answers with the item's new shop state, or
 * null when the purchase fails. PurchaseItemAsync finds the item and wraps BuyAsync, so refusals
 * thrown by the steps below end in a log entry and a failed event. BuyAsync runs the steps in a
 * fixed order: unpack the rewards, charge, raise a first hard currency purchase, apply the
 * rewards, update the shop entry, then queue the event, save and send. The steps share
 * ServerProfile.S and change it in place.
 */
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<PurchaseItemRes?> PurchaseItemAsync(long dataRef, bool videoViewed, string? paymentId)
    {
        try
        {
            return await BuyAsync(FindShopItem(dataRef) ?? throw new ArgumentException($"Item not found #{dataRef}"), videoViewed, paymentId);
        }
        catch (Exception ex)
        {
            // An unknown item, a missing price and a short balance all arrive here as exceptions.
            // The caller sees only null; the reason goes to the log.
            Log.LogError(ex);
            await Server.S.QueueGameEventAsync(new ItemPurchaseFailedEvent { DataRef = dataRef, VideoAdv = videoViewed });
            return null;
        }
    }

    /// <summary>Bonus packs may also come from the lobby.</summary>
    private static ShopItemData? FindShopItem(long dataRef) =>
        StaticData.S.ShopItems.TryGetValue(dataRef, out var item) ? item : FindBonusPack(dataRef);

    /// <summary>
    /// Scans the packs by DataId and returns the first match. Null passes through FindShopItem and
    /// becomes the "Item not found" exception.
    /// </summary>
    private static BonusPackData? FindBonusPack(long dataRef)
    {
        foreach (var pack in StaticData.S.RemoteGameData.BonusPacks)
        {
            if (pack.DataId == dataRef)
                return pack;
        }

        return null;
    }

    /// <summary>
    /// Takes the price from the player or throws; returning normally means the purchase may go on.
    /// </summary>
    private static void ChargeResourcesOnPurchase(ShopItemData data, bool videoViewed, string? paymentId)
    {
        var price = data.Price ?? throw new ArgumentException($"Item {data} has no price");
        // A real-money price takes no resource and skips the free and video rules; the purchase is
        // only recorded with its paymentId.
        if (price.Type == PriceType.Real)
        {
            var paid = new TransactionInfo { DataRef = data.DataId, PurchaseTimeUTC = GameplayTime.UtcTicks, PaymentId = paymentId };
            ServerProfile.S.Shop.RealTransactions.Add(paid);
            return;
        }

        if (IsGivenAway(data, price, videoViewed))
            return;
        var currency = price.Type switch
        {
            PriceType.SoftCurrency => ResourceType.SoftCurrency,
            PriceType.HardCurrency => ResourceType.HardCurrency,
            _ => throw new ArgumentException($"Unknown price type {price.Type}"),
        };
        // Checked before the balance is touched, so a refused purchase leaves it as it was.
        // Holding exactly the price is enough: 100 held for a price of 100 leaves 0.
        if (ServerProfile.S.GetResource(currency) < price.Amount)
            throw new InvalidOperationException("Not enough money!");
        ServerProfile.S.ChangeResource(currency, -price.Amount);
    }

    /// <summary>Free items and those for a video cost nothing, as long as the player holds no more of them than the price allows.</summary>
    private static bool IsGivenAway(ShopItemData data, PriceData price, bool videoViewed)
    {
        // Stays 0 when the price sets no limit, and 0 passes the comparison at the end for a
        // MinPlayerAmount of 0.
        int held = 0;
        if (price.MinPlayerAmount >= 1)
        {
            if (data.Rewards.Length > 1)
                Log.LogError($"Settings of item is wrong {data}");
            else if (data.Rewards[0].Type.TryToResourceType(out var type))
                held = ServerProfile.S.GetResource(type);
            else
                return Refuse($"Reward is not resource type {data.Rewards[0].Type}", true);
        }

        // With a dynamic price the entry's current state decides; without an entry the price's own
        // IsFree and VideoAdv do. BuyAsync moves that state on only after charging, so a purchase
        // is judged by the offer it was made under.
        var entry = price.IsDynamic ? ServerProfile.S.Shop.GetItem(data) : null;
        bool isFree = entry == null ? price.IsFree : entry.DynamicPriceType == DynamicPriceType.Free;
        bool isForVideo = entry == null ? price.VideoAdv : entry.DynamicPriceType == DynamicPriceType.VideoAdv;
        // The limit is inclusive: with MinPlayerAmount 5 a player holding 5 still gets the item
        // for nothing, one holding 6 pays.
        return held <= price.MinPlayerAmount && (isFree || (isForVideo && videoViewed));
    }

    private async Task<PurchaseItemRes> BuyAsync(ShopItemData data, bool videoViewed, string? paymentId)
    {
        if (data.Rewards.IsEmpty())
            throw new ArgumentException($"There isn't reward info in the data: {data}");

        // What can't be given is found out before the player has paid for it.
        var rewards = UnpackPurchase(data);
        // From here on the profile changes, so checks that can refuse the purchase belong above
        // this line or inside the charge itself.
        ChargeResourcesOnPurchase(data, videoViewed, paymentId);
        // Must come before the rewards are applied, so that the player and the purchase event both
        // get the raised amounts.
        RaiseFirstHardCurrencyPurchase(data, rewards);
        var changes = ApplyRewardsLogic(rewards);

        var entry = GetOrAddEntry(ServerProfile.S.Shop, data.DataId);
        entry.LastPurchaseTimeUTC = entry.CompletionTimeUTC = GameplayTime.UtcTicks;
        // The single | is needed: FollowDynamicPrice also updates the entry, and || would skip it
        // for items whose price is free.
        bool isFree = data.Price!.IsFree | FollowDynamicPrice(data, entry);
        if (data is SingleItemData { Category: ShopCategoryType.VIP } vip)
            await ActivateVIPModeAsync(vip.Item.Type);

        ServerProfile.S.HasUnsavedChanges = true;
        await Server.S.QueueGameEventAsync(
            new ItemPurchasedEvent { DataRef = data.DataId, VideoAdv = videoViewed, IsFree = isFree, Rewards = rewards });
        // The reward flags are joined with Progress and ShopItems because the charge and the entry
        // have changed as well.
        await SaveAndSendProfileChangesAsync(changes | ProfileUpdateFlags.Progress | ProfileUpdateFlags.ShopItems);
        await CheckLevelUpAsync(rewards);
        return new PurchaseItemRes
        {
            DataRef = data.DataId,
            LastPurchaseTimeUTC = entry.LastPurchaseTimeUTC,
            CompletionTimeUTC = entry.CompletionTimeUTC,
            PreventPurchase = entry.PreventPurchase,
            DynamicPriceType = entry.DynamicPriceType,
        };
    }

    /// <summary>Chests are opened on the spot.</summary>
    private RewardList UnpackPurchase(ShopItemData data)
    {
        // The length is only a starting capacity, since one chest can yield several rewards.
        var unpacked = new List<RewardInfo>(data.Rewards.Length);
        foreach (var reward in data.Rewards)
        {
            if (reward.Type != RewardType.Chest)
            {
                unpacked.Add(reward);
                continue;
            }

            // Throwing here costs the player nothing, because BuyAsync unpacks before it charges.
            if (!StaticData.S.Chests.TryGetValue(reward.DataRef, out var chest))
                throw new ArgumentException($"Chest #{reward.DataRef} not found for reward type {reward.Type}");
            // Each chest is rolled on its own: an Amount of 3 generates from chest.Rewards three
            // times into the same list, and 0 adds nothing.
            for (int i = 0; i < reward.Amount; i++)
                gameplayLogic.GenerateRewards(chest.Rewards, rnd, unpacked);
        }

        return new RewardList(RewardSourceType.Purchased, unpacked);
    }

    /// <summary>
    /// Works once per profile, guarded by WasHardCurrencyPurchased. With a multiplier of 2 a reward
    /// of 50 becomes 100; a multiplier of 1 or less changes nothing and leaves the flag unset.
    /// </summary>
    private static void RaiseFirstHardCurrencyPurchase(ShopItemData data, RewardList rewards)
    {
        var shop = ServerProfile.S.Shop;
        float multiplier = StaticData.S.Settings.Shop.FirstHardCurrencyPurchaseRewardMultiplier;
        if (data.Category != ShopCategoryType.HardCurrency || shop.WasHardCurrencyPurchased || multiplier <= 1)
            return;
        rewards.Rewards.ForEach(x => x.Amount = MathEx.RoundToInt(multiplier * x.Amount));
        shop.WasHardCurrencyPurchased = true;
    }

    /// <summary>Decides how the item is offered from now on; true when this purchase was the free one.</summary>
    private static bool FollowDynamicPrice(ShopItemData data, ShopItemInfo entry)
    {
        var price = data.Price!;
        if (data.Category == ShopCategoryType.Chests)
        {
            // The |= can only switch the block on; an entry that is already blocked stays blocked.
            entry.PreventPurchase |= price.VideoAdv;
        }
        else if (data.Category == ShopCategoryType.Consumables)
        {
            // A dynamic consumable moves from free to video with its first free purchase and is
            // not blocked yet. The next purchase finds VideoAdv and blocks the entry if
            // AllowSinglePurchaseInDynamicState is set.
            if (price.IsDynamic && entry.DynamicPriceType == DynamicPriceType.Free)
            {
                entry.DynamicPriceType = DynamicPriceType.VideoAdv;
                return true;
            }

            // A consumable with a fixed price is blocked after one purchase.
            entry.PreventPurchase |= !price.IsDynamic
                || (entry.DynamicPriceType == DynamicPriceType.VideoAdv && price.AllowSinglePurchaseInDynamicState);
        }

        return false;
    }

    private async Task ActivateVIPModeAsync(RewardType item)
    {
        var profile = ServerProfile.S;
        profile.Progress.VIPModeNextBonusUTC = GameplayTime.UtcTicks;
        if (!item.TryToResourceType(out var resource))
        {
            Log.LogError($"Invalid settings - {item} can't be converted to resource type!");
            return;
        }

        await UseConsumableItemAsync(resource);
        // Tops energy up to its maximum without taking any away: with a maximum of 100, a player
        // at 70 gets 30, and one at 120 gets Math.Max(0, -20), which is 0.
        if (StaticData.S.Resources.TryGetValue(ResourceType.StoneEnergy, out var energy))
            profile.ChangeResource(energy.Type, Math.Max(0, energy.MaxAmount - profile.GetResource(energy.Type)));
    }
}
