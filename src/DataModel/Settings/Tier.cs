/*
 * Ties a range of player levels to a tier. TiersData takes the first match, so order matters where
 * ranges overlap.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class Tier : Record
{
    public TierIdType TierIdType { get; set; }

    public Range Levels { get; set; }

    protected override void Fields(FieldStream f)
    {
        TierIdType = f.Enum(TierIdType);
        Levels = f.Range(Levels);
    }
}
