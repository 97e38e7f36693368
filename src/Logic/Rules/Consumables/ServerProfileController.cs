using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<UseConsumableItemRes?> UseConsumableItemAsync(ResourceType rType) => throw new NotImplementedException();

    public Task<bool> ReduceConsumableItemActivationsCountAsync(ConsumableItemType consumableItemType) => throw new NotImplementedException();

    /// <summary>Lets an active bait attract what is due. The caller saves the map and announces it.</summary>
    private ProfileUpdateFlags UpdateItemCreatures(ConsumableItemInfo item, out bool mapChanged) => throw new NotImplementedException();
}
