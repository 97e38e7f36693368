using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Puts an item into effect. The result is there for an egg only.</summary>
    Task<UseConsumableItemRes?> UseConsumableItemAsync(ResourceType rType);

    /// <summary>Counts one use of an item that acts a number of times; false when none is in effect.</summary>
    Task<bool> ReduceConsumableItemActivationsCountAsync(ConsumableItemType consumableItemType);
}
