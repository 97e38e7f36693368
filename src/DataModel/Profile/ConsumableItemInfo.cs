using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("01458f98-ed30-4e09-9fb9-e5fda8a6499e")]
public class ConsumableItemInfo
{
    public ConsumableItemType Type { get; set; }

    public int ItemLevel { get; set; }

    public long StartActionTimeUTC { get; set; }

    public long EndActionTimeUTC { get; set; }

    public bool IsInfiniteDuration { get; set; }

    public CatchBaitInfo? CatchBait { get; set; }

    public GuaranteedEventResourcesDropInfo? GuaranteedEventResourcesDrop { get; set; }

    public TeleportInfo? Teleport { get; set; }

    public ActivationsBasedItemInfo? ActivationsBased { get; set; }
}
