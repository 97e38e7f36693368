using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8a887ee2-56e0-40ed-969a-303ca9903002")]
public class LongBonusInfo : IBinSerializable
{
    public LongBonusState LongBonusState { get; set; }

    public long EndStateTimeUTC { get; set; }

    public long DataRef { get; set; }

    public long ActivationTimeUTC { get; set; }

    public LongBonusType LongBonusType { get; set; }

    public LongBonusType PrevLongBonusType { get; set; }

    /// <summary>The length in seconds of a longer catching time, or the uses left of a double reward.</summary>
    public int ActivityCounter { get; set; }
}
