/*
 * Records whether one gift slot has been rewarded; the flag starts as false.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("c74b7895-04e5-4f2f-994b-4ae9edf7d2ba")]
public class AdsGiftSlotInfo
{
    public AdsGiftSlotType AdsGiftSlotType { get; set; }

    public bool IsRewarded { get; set; }
}
