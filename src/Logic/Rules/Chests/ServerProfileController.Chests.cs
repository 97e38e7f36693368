/*
 * Pays out chests, clickable items and points of interest on the map. Each operation looks up its
 * target and static data, draws the rewards, marks the find as used and bumps counters. Chests and
 * points of interest then go through OpenAsync, loose items through ObtainAsync, and both end in
 * GrantAsync, which applies the rewards, saves the profile and checks for a level-up. Lookups come
 * before any change, so a refused call leaves map and profile as they were.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// A find is taken off the map before anything is awaited, so that two quick taps don't pay twice.
public sealed partial class ServerProfileController
{
    /// <summary>
    /// Static data is looked up before the chest is marked, so a chest with no data entry stays
    /// unopened.
    /// </summary>
    public async Task<ChestOpenedRes?> OpenChestAsync(MapItemDesc mapItemDesc)
    {
        if (ServerMap.S.GetExistingQuad(mapItemDesc.quadId) is not { } quad)
            return Refuse<ChestOpenedRes>($"Quad not found {mapItemDesc}");
        if (quad.Dynamic.Chests.Find(x => x.Id == mapItemDesc.itemId) is not { } chest)
            return Refuse<ChestOpenedRes>($"Chest not found {mapItemDesc}");
        if (chest.IsOpened)
            return Refuse<ChestOpenedRes>($"Chest already opened {mapItemDesc}");
        if (!StaticData.S.Chests.TryGetValue(chest.DataRef, out var data))
            return Refuse<ChestOpenedRes>($"Chest #{chest.DataRef} data is null");

        // The draw and the mark both happen before the multiplier is awaited. A second call
        // arriving during that wait finds IsOpened set and is refused.
        var drawn = DrawRewards(data.Rewards);
        chest.IsOpened = true;
        // A chest that opens for a video ad keeps a factor of 1 and does not use up the player's
        // multiplier.
        float multiplier = data.IsOpenForVideoAds ? 1 : await UseRewardsMultiplierAsync();
        if (ServerProfile.S.Tutorial.IsTutorialCompleted)
            ServerProfile.S.Progress.NumChestsOpened++;
        // The arguments are evaluated before OpenAsync starts, so contract and quest progress is
        // already in the profile when it is saved. The single | runs both calls, whatever the
        // first returns.
        return await OpenAsync(
            MultiplyRewards(drawn, RewardSourceType.Chest, multiplier),
            Contracts_ProcessOperation(ContractTypes.ChestOpening, 1) | Quests.OnChestOpened(data.Rarity));
    }

    /// <summary>
    /// Works on the chest object handed in, without a lookup on the map, and therefore only flags
    /// the map as unsaved instead of announcing changed quads.
    /// </summary>
    public async Task<RewardList?> OpenTutorialChestAsync(MapChestInfo chest)
    {
        if (!StaticData.S.Chests.TryGetValue(chest.DataRef, out var data))
            return Refuse<RewardList>($"Chest #{chest.DataRef} data is null");

        var rewards = GenerateRewards(data.Rewards, RewardSourceType.Chest);
        chest.IsOpened = true;
        var changes = ProfileUpdateFlags.Progress | ApplyRewardsLogic(rewards);
        ServerMap.S.HasUnsavedChanges = true;
        await SaveAndSendProfileChangesAsync(changes);
        return rewards;
    }

    /// <summary>
    /// FindReadyPointOfInterest has already reported the reason when it finds nothing, so only null
    /// is returned here. The cooldown starts before the first await and makes a second call fail
    /// the readiness check.
    /// </summary>
    public async Task<ChestOpenedRes?> OpenPointOfInterestChestAsync(MapItemDesc mapItemDesc)
    {
        if (FindReadyPointOfInterest(mapItemDesc, PointOfInterestLogicalType.Chest, "POI Chest") is not var (place, data))
            return null;
        if (!StaticData.S.Chests.TryGetValue(data.EntityId, out var chest))
            return Refuse<ChestOpenedRes>($"POI chest #{data.EntityId} data is null");

        var rewards = GenerateRewards(chest.Rewards, RewardSourceType.POIChest);
        StartCooldown(place, data);
        if (ServerProfile.S.Tutorial.IsTutorialCompleted)
            ServerProfile.S.Progress.NumPOIChestsOpened++;
        return await OpenAsync(rewards, Contracts_ProcessPointOfInterestInteraction(data.DataId) | Quests.OnChestOpened(chest.Rarity));
    }

    /// <summary>
    /// Follows the same path as the chest variant, but its counter also rises during the tutorial
    /// and no quest is notified.
    /// </summary>
    public async Task<ChestOpenedRes?> ObtainPointOfInterestClickableItemAsync(MapItemDesc mapItemDesc)
    {
        if (FindReadyPointOfInterest(mapItemDesc, PointOfInterestLogicalType.ClickableItem, "POI Chest") is not var (place, data))
            return null;
        if (!StaticData.S.ClickableItems.TryGetValue(data.EntityId, out var item))
            return Refuse<ChestOpenedRes>($"POI clickable item #{data.EntityId} data is null");

        var rewards = GenerateRewards(item.Rewards, RewardSourceType.POIClickableItem);
        StartCooldown(place, data);
        ServerProfile.S.Progress.NumPOIClickableItemsObtained++;
        return await OpenAsync(rewards, Contracts_ProcessPointOfInterestInteraction(data.DataId));
    }

    public async Task<ChestOpenedRes?> ObtainClickableItemAsync(MapItemDesc mapClickableItem)
    {
        if (ServerMap.S.GetExistingQuad(mapClickableItem.quadId) is not { } quad)
            return Refuse<ChestOpenedRes>($"Quad not found {mapClickableItem}");
        if (quad.Dynamic.ClickableItems.Find(x => x.Id == mapClickableItem.itemId) is not { } item)
            return Refuse<ChestOpenedRes>($"Clickable item not found {mapClickableItem}");
        if (!StaticData.S.ClickableItems.TryGetValue(item.DataRef, out var data))
            return Refuse<ChestOpenedRes>($"Clickable item #{item.DataRef} data is null");

        // Rewards are drawn while the item is still there; it is then flagged and removed by id,
        // all before the first await, so a repeated call no longer finds it in the quad.
        var rewards = GenerateRewards(data.Rewards, RewardSourceType.ClickableItem);
        item.IsObtained = true;
        RemoveClickableItems(quad, x => x.Id == item.Id);
        return await ObtainAsync(rewards);
    }

    /// <summary>
    /// Rewards come from the pet's own data. The method is not async, so without a pet, or without
    /// data for its id, the exception is thrown at the call itself and not through the task.
    /// </summary>
    public Task<ChestOpenedRes> ObtainFakeClickableItemAsync(MapItemDesc mapClickableItem)
    {
        var pet = ServerProfile.S.Base.PetId is { } petId ? StaticData.S.GetPetData(petId) : null;
        if (pet == null)
            throw new InvalidOperationException("The player has no pet that could dig");
        return ObtainAsync(GenerateRewards(pet.Rewards, RewardSourceType.ClickableItem));
    }

    /// <summary>Grants what was in a chest; the map follows when the player has it.</summary>
    private async Task<ChestOpenedRes> OpenAsync(RewardList rewards, ProfileUpdateFlags changes)
    {
        // Set before the profile is saved, while the event about changed quads waits until the
        // rewards are granted.
        ServerMap.S.HasUnsavedChanges = true;
        await GrantAsync(rewards, changes);
        Server.S.ProcessGameEvent(new MapQuadsUpdatedEvent());
        return new ChestOpenedRes { Rewards = rewards };
    }

    /// <summary>Grants what lay on the map; it vanishes from there at once.</summary>
    private async Task<ChestOpenedRes> ObtainAsync(RewardList rewards)
    {
        // Also reached for a pet's find, so that counts as an obtained item too. The map is saved
        // and sent before the grant is awaited.
        ServerProfile.S.Progress.NumClickableItemsObtained++;
        SaveAndSendMapChanges();
        await GrantAsync(rewards, ProfileUpdateFlags.None);
        return new ChestOpenedRes { Rewards = rewards };
    }

    /// <summary>
    /// ApplyRewardsLogic runs while the argument is being built, so the rewards are in the profile
    /// before it is saved, and its flags join those of the caller. The level-up check comes last
    /// because it has to see the rewards applied.
    /// </summary>
    private async Task GrantAsync(RewardList rewards, ProfileUpdateFlags changes)
    {
        await SaveAndSendProfileChangesAsync(changes | ProfileUpdateFlags.Progress | ApplyRewardsLogic(rewards));
        await CheckLevelUpAsync(rewards);
    }
}
