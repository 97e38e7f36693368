/*
 * Stores a resource type with its remaining uses; ConsumableItemInfo.IsActive is true while the
 * count is above 0.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("6a8498a4-3879-4e9d-9472-0ee56d1e86ae")]
public class ActivationsBasedItemInfo
{
    public ResourceType ResourceType { get; set; }

    public int RemainingActivationsCount { get; set; }
}
