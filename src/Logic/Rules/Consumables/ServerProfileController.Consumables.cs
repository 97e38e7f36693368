/*
 * Puts consumable items into effect and counts down those limited by uses. UseConsumableItemAsync
 * checks everything first, then finds or adds the entry in ActiveItems, lets Activate reset it,
 * takes the resource and has StartEffect do what is special to the kind. The order of Activate and
 * StartEffect is fixed, because a bait plans its creatures from the times Activate sets. The
 * profile is saved first, and the map only if the effect changed it.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>
    /// Null is also the result of a successful use for every kind except an egg, so a caller cannot
    /// read it as a refusal.
    /// </summary>
    public async Task<UseConsumableItemRes?> UseConsumableItemAsync(ResourceType rType)
    {
        if (!rType.TryToConsumableData(out var data))
            return Refuse<UseConsumableItemRes>($"{rType} isnt consumable type!");
        if (ServerProfile.S.GetResource(rType) < 1)
            return Refuse<UseConsumableItemRes>($"The player has no {rType}");
        // These two kinds start from the player's position, and the later steps would silently
        // fall back to a default one if it were missing.
        if (data.Type is ConsumableItemType.Teleport or ConsumableItemType.CatchBait && ServerProfile.S.LastKnownPosition == null)
            return Refuse<UseConsumableItemRes>($"Cannot determine player's position for {rType}");
        // Checked before the item is paid for, because the egg's data is dereferenced later
        // without a test.
        if (data.Type == ConsumableItemType.PetEgg && data.ItemData == null)
            return Refuse<UseConsumableItemRes>($"Cannot get egg data for {rType}");

        // An entry that has run out may still be in the list; it is reused, so the kind does not
        // pile up entries.
        var item = FindActiveItem(data);
        if (item?.IsActive(GameplayTime.UtcTicks) == true)
            return Refuse<UseConsumableItemRes>($"Another item already active {rType}");
        if (item == null)
            ServerProfile.S.Items.ActiveItems.Add(item = new ConsumableItemInfo { Type = data.Type });

        Activate(item, data);
        // An item of infinite duration is not used up, though the player must own at least one.
        if (!data.InfiniteDuration)
            ServerProfile.S.ChangeResource(rType, -1);
        var changes = StartEffect(item, data, out bool mapChanged);
        changes |= ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress | ProfileUpdateFlags.Items;
        changes |= Contracts_ProcessItemUsage(ContractTypes.MapItemUsage, rType, 1) | Quests.OnItemUsedOnMap(rType, 1);
        await SaveAndSendProfileChangesAsync(changes);
        if (mapChanged)
        {
            SaveAndSendMapChanges();
        }

        return data.Type == ConsumableItemType.PetEgg
            ? new UseConsumableItemRes { ItemType = data.Type, LastIncubationEggTypeId = data.Get<PetEggItemData>()!.DataId }
            : null;
    }

    /// <summary>
    /// A missing item, one that is not limited by uses and one with no uses left all fail the same
    /// pattern. Going from 2 to 1 keeps the entry; going from 1 to 0 removes it.
    /// </summary>
    public async Task<bool> ReduceConsumableItemActivationsCountAsync(ConsumableItemType consumableItemType)
    {
        var items = ServerProfile.S.Items.ActiveItems;
        var item = items.Find(x => x.Type == consumableItemType);
        if (item?.ActivationsBased is not { RemainingActivationsCount: > 0 } uses)
            return Refuse<bool>($"Consumable item {consumableItemType} can't be used, because it was not activated!");

        uses.RemainingActivationsCount--;
        if (uses.RemainingActivationsCount == 0)
            items.Remove(item);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Items);
        return true;
    }

    /// <summary>The earlier item of the kind, in effect or not. Guaranteed drops stand beside each other, one an event.</summary>
    private static ConsumableItemInfo? FindActiveItem(ConsumableItemData data)
    {
        // For other kinds this stays null, and so does the event on their entries, so the
        // comparison below holds and the type alone decides.
        long? linkedEvent = data.Type == ConsumableItemType.GuaranteedEventResourcesDrop
            ? data.Get<GuaranteedEventResourcesDropItemData>()?.LinkedEventDataRef
            : null;
        return ServerProfile.S.Items.ActiveItems.Find(
            x => x.Type == data.Type && x.GuaranteedEventResourcesDrop?.LinkedEventDataRef == linkedEvent);
    }

    /// <summary>
    /// The entry may come from an earlier use, so the details of that use are cleared before
    /// StartEffect fills in new ones. Items limited by uses return early and leave the start and
    /// end times untouched.
    /// </summary>
    private static void Activate(ConsumableItemInfo item, ConsumableItemData data)
    {
        item.ItemLevel = data.Level;
        item.CatchBait = null;
        item.GuaranteedEventResourcesDrop = null;
        item.Teleport = null;
        if (data.Type is ConsumableItemType.CatchIncreasedTime or ConsumableItemType.CatchIncreasedRewards)
        {
            item.ActivationsBased =
                new ActivationsBasedItemInfo { ResourceType = data.Resource, RemainingActivationsCount = data.ActivationsCount };
            return;
        }

        item.ActivationsBased = null;
        item.StartActionTimeUTC = GameplayTime.UtcTicks;
        item.EndActionTimeUTC = item.StartActionTimeUTC + DataTime.Seconds(data.ActiveTimeSec).Ticks;
        item.IsInfiniteDuration = data.InfiniteDuration;
    }

    /// <summary>What an item of its kind does at once.</summary>
    private ProfileUpdateFlags StartEffect(ConsumableItemInfo item, ConsumableItemData data, out bool mapChanged)
    {
        mapChanged = false;
        switch (data.Type)
        {
            case ConsumableItemType.Teleport:
                item.Teleport = new TeleportInfo { TeleportedPosition = ChooseTeleportTarget(data.Get<TeleportItemData>()!) };
                break;
            case ConsumableItemType.CatchBait:
                item.CatchBait = CreateBait(item, data.Get<CatchBaitItemData>()!);
                // Processed at once, so a creature with no delay appears with the use itself and
                // not at a later update.
                return UpdateItemCreatures(item, out mapChanged);
            case ConsumableItemType.PetEgg:
                ServerProfile.S.Base.LastIncubationEggTypeId = data.Get<PetEggItemData>()!.DataId;
                // The task is not awaited here, so the use goes on without waiting for it.
                SetLastIncubationTimeUTC().RunInParrallel(configureAwait: true);
                break;
            case ConsumableItemType.GuaranteedEventResourcesDrop:
                // FindActiveItem compares this reference, which is how drops for different events
                // keep separate entries.
                item.GuaranteedEventResourcesDrop = new GuaranteedEventResourcesDropInfo
                {
                    LinkedEventDataRef = data.Get<GuaranteedEventResourcesDropItemData>()!.LinkedEventDataRef,
                };
                break;
            case ConsumableItemType.VideoAdsAmulet:
                ServerMap.S.RecreateCurrentLayer();
                mapChanged = true;
                break;
        }

        // The caller adds Base, Progress and Items itself, so these kinds have nothing more to
        // report.
        return ProfileUpdateFlags.None;
    }

    /// <summary>The direction is a diagonal, so the way is longer than the distance drawn by a factor of the root of 2.</summary>
    private GeoCoordinates ChooseTeleportTarget(TeleportItemData data)
    {
        var start = ServerProfile.S.LastKnownPosition.GetValueOrDefault().ToVector2();
        float distance = rnd.RandomRange(data.MinTeleportDistance, data.MaxTeleportDistance);
        return (start + Position2.one.GetRotatedDeg(rnd.RandomRange(0, 360)) * distance).ToGlobal();
    }
}
