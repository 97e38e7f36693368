using LibCore.Serialization;

namespace RuvAzor.Data;

public class TierCounts : Record
{
    public Range? TierCounts1 { get; set; }

    public Range? TierCounts2 { get; set; }

    public Range? TierCounts3 { get; set; }

    public Range? TierCounts4 { get; set; }

    protected override void Fields(FieldStream f)
    {
        TierCounts1 = f.Optional(TierCounts1, static (s, x) => s.Range(x));
        TierCounts2 = f.Optional(TierCounts2, static (s, x) => s.Range(x));
        TierCounts3 = f.Optional(TierCounts3, static (s, x) => s.Range(x));
        TierCounts4 = f.Optional(TierCounts4, static (s, x) => s.Range(x));
    }
}
