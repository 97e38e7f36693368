using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>An item in use. Where a teleport led is forgotten.</summary>
public sealed class SConsumableItemInfo
{
    public ConsumableItemType Type { get; set; }

    public int ItemLevel { get; set; }

    public long StartActionTimeUTC { get; set; }

    public long EndActionTimeUTC { get; set; }

    public bool IsInfiniteDuration { get; set; }

    public int ActivationsCount { get; set; }

    public SCatchBaitInfo? bait { get; set; }

    public SGuaranteedEventResourcesDropInfo? guaranteedEventResourcesDrop { get; set; }

    public SActivationsBasedItemInfo? ActivationsBased { get; set; }

    public static SConsumableItemInfo FromClientInfo(ConsumableItemInfo x) => new()
    {
        Type = x.Type,
        ItemLevel = x.ItemLevel,
        StartActionTimeUTC = x.StartActionTimeUTC,
        EndActionTimeUTC = x.EndActionTimeUTC,
        IsInfiniteDuration = x.IsInfiniteDuration,
        bait = SCatchBaitInfo.FromClientInfo(x.CatchBait),
        guaranteedEventResourcesDrop = SGuaranteedEventResourcesDropInfo.FromClientInfo(x.GuaranteedEventResourcesDrop),
        ActivationsBased = SActivationsBasedItemInfo.FromClientInfo(x.ActivationsBased),
    };

    public ConsumableItemInfo ToClientInfo() => new()
    {
        Type = Type,
        ItemLevel = ItemLevel,
        StartActionTimeUTC = StartActionTimeUTC,
        EndActionTimeUTC = EndActionTimeUTC,
        IsInfiniteDuration = IsInfiniteDuration,
        CatchBait = bait?.ToClientInfo(),
        GuaranteedEventResourcesDrop = guaranteedEventResourcesDrop?.ToClientInfo(),
        ActivationsBased = ActivationsBased?.ToClientInfo(),
    };
}
