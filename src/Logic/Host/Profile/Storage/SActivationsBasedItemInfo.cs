using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>How often an item can still be used.</summary>
public sealed class SActivationsBasedItemInfo
{
    public ResourceType ResourceType;

    public int RemainingActivationsCount;

    public static SActivationsBasedItemInfo? FromClientInfo(ActivationsBasedItemInfo? x) => x == null ? null : new()
    {
        ResourceType = x.ResourceType,
        RemainingActivationsCount = x.RemainingActivationsCount,
    };

    public ActivationsBasedItemInfo ToClientInfo() => new()
    {
        ResourceType = ResourceType,
        RemainingActivationsCount = RemainingActivationsCount,
    };
}
