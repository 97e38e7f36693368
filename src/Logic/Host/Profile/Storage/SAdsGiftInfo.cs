using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The advert gift on offer.</summary>
public sealed class SAdsGiftInfo
{
    public long dataRef;

    public SAdsGiftSlotInfo[]? slots;

    public static SAdsGiftInfo? FromClientInfo(AdsGiftInfo? x) => x == null ? null : new()
    {
        dataRef = x.DataRef,
        slots = [.. x.Slots.Select(SAdsGiftSlotInfo.FromClientInfo)],
    };

    public AdsGiftInfo ToClientInfo() => new()
    {
        DataRef = dataRef,
        Slots = [.. (slots ?? []).Select(x => x.ToClientInfo())],
    };
}
