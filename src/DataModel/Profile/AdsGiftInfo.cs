/*
 * Keeps a gift's data reference and its slots, an empty array until filled; the slots carry the
 * rewarded flags.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("ff519317-17f0-4ef2-a2e6-03de59f98b32")]
public class AdsGiftInfo : IBinSerializable
{
    public long DataRef { get; set; }

    public AdsGiftSlotInfo[] Slots { get; set; } = [];
}
