/*
 * Holds up to four ranges, one for each player tier, and picks one by tier id. The id usually
 * comes from TiersData.GetTierId.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An amount for each tier of players; a missing one leaves it to the amount for all.</summary>
public class TierCounts : Record
{
    public Range? TierCounts1 { get; set; }

    public Range? TierCounts2 { get; set; }

    public Range? TierCounts3 { get; set; }

    public Range? TierCounts4 { get; set; }

    /// <summary>
    /// Null has two causes: the tier has no range of its own, or the id is None or unknown. Callers
    /// handle both alike.
    /// </summary>
    public Range? GetRange(TierIdType tierId) => tierId switch
    {
        TierIdType.Tier1 => TierCounts1,
        TierIdType.Tier2 => TierCounts2,
        TierIdType.Tier3 => TierCounts3,
        TierIdType.Tier4 => TierCounts4,
        _ => null,
    };

    /// <summary>
    /// Optional keeps a missing range apart from a range of zeros.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        TierCounts1 = f.Optional(TierCounts1, static (s, x) => s.Range(x));
        TierCounts2 = f.Optional(TierCounts2, static (s, x) => s.Range(x));
        TierCounts3 = f.Optional(TierCounts3, static (s, x) => s.Range(x));
        TierCounts4 = f.Optional(TierCounts4, static (s, x) => s.Range(x));
    }
}
