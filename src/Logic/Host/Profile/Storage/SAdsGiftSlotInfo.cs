using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One part of an advert gift.</summary>
public struct SAdsGiftSlotInfo
{
    public AdsGiftSlotType type;

    public bool rewarded;

    public static SAdsGiftSlotInfo FromClientInfo(AdsGiftSlotInfo x) => new()
    {
        type = x.AdsGiftSlotType,
        rewarded = x.IsRewarded,
    };

    public readonly AdsGiftSlotInfo ToClientInfo() => new()
    {
        AdsGiftSlotType = type,
        IsRewarded = rewarded,
    };
}
