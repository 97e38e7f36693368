using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The event that an item serves.</summary>
public sealed class SGuaranteedEventResourcesDropInfo
{
    public long linkedEventDataRef;

    public static SGuaranteedEventResourcesDropInfo? FromClientInfo(GuaranteedEventResourcesDropInfo? x) => x == null ? null : new()
    {
        linkedEventDataRef = x.LinkedEventDataRef,
    };

    public GuaranteedEventResourcesDropInfo ToClientInfo() => new()
    {
        LinkedEventDataRef = linkedEventDataRef,
    };
}
