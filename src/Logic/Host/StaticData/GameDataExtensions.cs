using System.Diagnostics.CodeAnalysis;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Rewards, resources and consumable items share their names; this leads from one to the other.</summary>
public static class GameDataExtensions
{
    public static bool TryToResourceType(this RewardType reward, out ResourceType type)
    {
        bool isResource = reward.TryToResourceData(out var data);
        type = isResource ? data!.Type : ResourceType.Empty;
        return isResource;
    }

    public static bool TryToResourceData(this RewardType reward, [NotNullWhen(true)] out ResourceData? data) =>
        StaticData.S.Resources.TryGetValue(new ResourceType(reward.name), out data);

    public static bool TryToConsumableType(this ResourceType resource, out ConsumableItemType type)
    {
        bool isConsumable = resource.TryToConsumableData(out var data);
        type = isConsumable ? data!.Type : ConsumableItemType.None;
        return isConsumable;
    }

    public static bool TryToConsumableData(this ResourceType resource, [NotNullWhen(true)] out ConsumableItemData? data) =>
        StaticData.S.ConsumableItems.TryGetValue(resource, out data);

    public static RewardType ToRewardType(this ResourceType resource) => new(resource.name);

    /// <summary>The record of an item in effect. The map asks in each frame, so this leaves no garbage.</summary>
    public static ConsumableItemData? FirstOrDefault(this Dictionary<ResourceType, ConsumableItemData> items, ConsumableItemInfo? item)
    {
        if (item == null)
            return null;
        long? linkedEvent = item.Type == ConsumableItemType.GuaranteedEventResourcesDrop
            ? item.GuaranteedEventResourcesDrop?.LinkedEventDataRef
            : null;
        foreach (var (_, data) in items)
        {
            if (data.Type == item.Type && data.Level == item.ItemLevel
                && (linkedEvent == null || data.Get<GuaranteedEventResourcesDropItemData>()?.LinkedEventDataRef == linkedEvent))
                return data;
        }

        return null;
    }

    public static ConsumableItemData? FirstOrDefault(
        this Dictionary<ResourceType, ConsumableItemData> items, ConsumableItemType cType, int level) =>
        items.Values.FirstOrDefault(x => x.Type == cType && x.Level == level);

    /// <summary>Whether rewards from there stop at what a player can hold of a resource.</summary>
    public static bool IsRewardLimited(this RewardSourceType source) => source is not (
        RewardSourceType.VideoBonus or RewardSourceType.Purchased or RewardSourceType.Chest or RewardSourceType.DailyBonus
        or RewardSourceType.AdsGift or RewardSourceType.AdsPrize or RewardSourceType.Cheat or RewardSourceType.ClickableItem
        or RewardSourceType.MineShaft);
}
