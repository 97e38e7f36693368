using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A pet of the collection.</summary>
public sealed class SCollectedPetInfo
{
    public long DataRef { get; set; }

    public int Level { get; set; }

    public int Count { get; set; }

    public static SCollectedPetInfo FromClientInfo(CollectedPetInfo x) => new()
    {
        DataRef = x.DataRef,
        Level = x.Level,
        Count = x.Count,
    };

    public CollectedPetInfo ToClientInfo() => new()
    {
        DataRef = DataRef,
        Level = Level,
        Count = Count,
    };

    public override string ToString() => $"[#{DataRef} Lv={Level} x{Count} ]";
}
