using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// Runs every second, so it creates nothing as long as nothing changes.
public sealed partial class ServerProfileController
{
    private bool canUpdateShopItems = true;

    /// <summary>When the offers were last looked at.</summary>
    private long prevUtcTicks;

    public void AllowShopUpdate(bool allow) => canUpdateShopItems = allow;

    public async Task<bool> CheckAndUpdateShopItemsAsync()
    {
        var changes = TryActivateShopItems();
        if (changes == ProfileUpdateFlags.None)
            return false;
        await SaveAndSendProfileChangesAsync(changes);
        return true;
    }

    /// <summary>Fills the shelves anew when it is time, ends offers and starts others. The caller announces the part.</summary>
    private ProfileUpdateFlags TryActivateShopItems()
    {
        if (!canUpdateShopItems || ServerProfile.S.Tutorial.IsTutorialActive)
            return ProfileUpdateFlags.None;

        var shop = ServerProfile.S.Shop;
        long now = GameplayTime.UtcTicks;
        bool isChanged = TryFillShelves(shop, now);
        foreach (var entry in shop.ShopItems)
            isChanged |= TryEndOffer(shop, entry, now) || HasStarted(entry, now);
        foreach (var pack in StaticData.S.RemoteGameData.BonusPacks)
            isChanged |= CanStart(shop, pack, now) && TryStartOffer(shop, pack, now);
        prevUtcTicks = now;
        return isChanged ? ProfileUpdateFlags.ShopItems : ProfileUpdateFlags.None;
    }

    /// <summary>Whether the offer's time has come since the last look.</summary>
    private bool HasStarted(ShopItemInfo entry, long now) =>
        prevUtcTicks != 0 && prevUtcTicks < entry.ActivationTimeUTC && entry.ActivationTimeUTC <= now;

    private bool TryFillShelves(ProfileShop shop, long now)
    {
        if (now < shop.LastUpdateTimeUTC + StaticData.S.Settings.Shop.ShopUpdateMinutes * TimeSpan.TicksPerMinute)
            return false;

        Log.Log("Updating shop items!");
        shop.LastUpdateTimeUTC = now;
        foreach (var entry in shop.ShopItems)
        {
            if (FindShopItem(entry.DataRef) is var item and (null or SingleItemData))
            {
                entry.ActivationTimeUTC = 0;
                ResetEntry(entry, item);
            }
        }

        foreach (var slot in StaticData.S.ShopItemSlots.OrderBy(x => x.Category))
            FillShelf(shop, slot, now);
        return true;
    }

    private void FillShelf(ProfileShop shop, ShopItemSlotData slot, long now)
    {
        var entry = shop.ShopItems.Find(x => x.SlotDataRef == slot.DataId);
        if (entry == null)
            shop.ShopItems.Add(entry = new ShopItemInfo { SlotDataRef = slot.DataId });
        entry.DataRef = slot.ShopItemVariants.RandomItem(rnd);
        entry.ActivationTimeUTC = now;
    }

    /// <summary>What was bought once only stays bought; dynamic prices may start again.</summary>
    private static void ResetEntry(ShopItemInfo entry, ShopItemData? item)
    {
        entry.PreventPurchase &= item?.Price?.SinglePurchase == true;
        if (item?.Price?.ResetDynamicStateOnShopUpdate == true)
            entry.DynamicPriceType = DynamicPriceType.Free;
    }

    private static bool TryEndOffer(ProfileShop shop, ShopItemInfo entry, long now)
    {
        var item = FindShopItem(entry.DataRef);
        if (!shop.IsExpired(item, entry, now))
            return false;
        EndOffer(entry, item, now);
        return true;
    }

    private static void EndOffer(ShopItemInfo entry, ShopItemData? item, long completionTime)
    {
        entry.ActivationTimeUTC = 0;
        entry.CompletionTimeUTC = completionTime;
        ResetEntry(entry, item);
    }

    private static bool CanStart(ProfileShop shop, BonusPackData pack, long now)
    {
        if (!pack.AvailableToPlayer || pack.Category == ShopCategoryType.EnergyRestorationOffer || pack.ActiveTimeTicks <= 0
            || shop.IsActive(pack, now))
        {
            return false;
        }

        if (shop.GetItem(pack) is { } entry)
        {
            bool isAhead = entry.ActivationTimeUTC >= 1 && !shop.IsPurchased(entry) && !shop.IsExpired(pack, entry, now);
            bool isResting = entry.CompletionTimeUTC >= 1 && now - entry.CompletionTimeUTC < pack.ReactivationDelayTicks;
            if (!pack.CanBeReactivated || isAhead || isResting)
                return false;
        }

        return CheckActivationCondition(shop, pack, now);
    }

    private static bool CheckActivationCondition(ProfileShop shop, BonusPackData pack, long now)
    {
        var profile = ServerProfile.S;
        if (profile.Tutorial.IsTutorialActive
            || profile.Base.SessionsCount < pack.ActivationMinSessionsCount
            || profile.Progress.Level < pack.ActivationMinPlayerLevel
            || (pack.ActivationAudienceType == PlayerAudienceType.NonPaying && shop.RealTransactions.Count > 0)
            || (pack.ActivationAudienceType == PlayerAudienceType.Paying && shop.RealTransactions.Count == 0))
        {
            return false;
        }

        foreach (var condition in pack.ActivationLinkedOfferConditions)
        {
            if (FindBonusPack(condition.OfferRef) is { } linked && !IsOver(shop.GetItem(linked), condition, now))
                return false;
        }

        return true;
    }

    private static bool IsOver(ShopItemInfo? offer, BonusPackActivationLinkedOfferConditionInfo condition, long now) =>
        offer is { CompletionTimeUTC: > 0 }
        && (condition.OfferState != BonusPackOfferStateType.WasPurchased || offer.LastPurchaseTimeUTC > 0)
        && now - offer.CompletionTimeUTC >= condition.DelayInSeconds * TimeSpan.TicksPerSecond;

    /// <summary>An offer with a delay first waits; true when the player sees a change.</summary>
    private static bool TryStartOffer(ProfileShop shop, BonusPackData pack, long now)
    {
        long start = now;
        if (pack.ActivationDelayTicks >= 1)
        {
            if (!shop.OffersContextMap.TryGetValue(pack.DataId, out var waiting))
            {
                waiting = new ProfileShopOfferContext { MinActivationTimeUTC = now + pack.ActivationDelayTicks };
                shop.OffersContextMap.Add(pack.DataId, waiting);
                ServerProfile.S.HasUnsavedChanges = true;
            }

            if (waiting.MinActivationTimeUTC > now)
                return false;
            start = waiting.MinActivationTimeUTC;
            shop.OffersContextMap.Remove(pack.DataId);
        }

        // The client knows by this time which offers the player has seen, and after a long absence several begin at once.
        var entry = GetOrAddEntry(shop, pack.DataId);
        while (shop.ShopItems.Exists(x => x != entry && x.ActivationTimeUTC == start && FindBonusPack(x.DataRef) != null))
            start--;
        long end = start + pack.ActiveTimeTicks;
        if (end >= now)
            entry.ActivationTimeUTC = start;
        else
            EndOffer(entry, pack, end);
        return true;
    }

    private static ShopItemInfo GetOrAddEntry(ProfileShop shop, long dataRef)
    {
        var entry = shop.ShopItems.Find(x => x.DataRef == dataRef);
        if (entry == null)
            shop.ShopItems.Add(entry = new ShopItemInfo { DataRef = dataRef });
        return entry;
    }
}
