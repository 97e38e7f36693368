using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Items that the player puts into effect.</summary>
public sealed partial class ClientProfileController
{
    private const long EndlessTicks = 999 * TimeSpan.TicksPerDay;

    /// <summary>Whether an item of this kind may be used now; otherwise how long the one in effect still acts.</summary>
    public bool CheckConsumableItemForUsing(ResourceType rType, out ConsumableItemData? data, out long remainingTime)
    {
        data = null;
        remainingTime = 0;
        if (!rType.TryToConsumableData(out data))
        {
            Log.LogError($"{rType} is not consumable!");
            return false;
        }

        var type = data.Type;
        long now = GameplayTime.UtcTicks;
        ConsumableItemInfo? item;
        if (type == ConsumableItemType.GuaranteedEventResourcesDrop)
        {
            long linkedEvent = data.Get<GuaranteedEventResourcesDropItemData>()!.LinkedEventDataRef;
            if (!Server.S.Logic.IsEventAvailable(linkedEvent))
                return false;
            item = ItemsInEffect(type).FirstOrDefault(x => x.GuaranteedEventResourcesDrop?.LinkedEventDataRef == linkedEvent);
        }
        else
        {
            item = Player.Items.ActiveItems.Find(x => x.Type == type);
        }

        if (item?.IsActive(now) != true)
            return true;
        if (item.ActivationsBased == null)
            remainingTime = item.IsInfiniteDuration ? EndlessTicks : item.EndActionTimeUTC - now;
        return false;
    }

    /// <summary>The answer is there for an egg only.</summary>
    public async Task<UseConsumableItemRes?> UseConsumableItemAsync(ResourceType rType) =>
        await localConnection.UseConsumableItemAsync(rType);

    /// <summary>Counts one use of an item that acts a number of times.</summary>
    public async Task<bool> ReduceConsumableItemActivationsCountAsync(ConsumableItemType consumableItemType) =>
        await localConnection.ReduceConsumableItemActivationsCountAsync(consumableItemType);
}
