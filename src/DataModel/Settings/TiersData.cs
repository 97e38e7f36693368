using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Groups the players by level, so that rewards can grow with them.</summary>
public class TiersData : Record
{
    public Tier[] Tiers { get; set; } = [];

    /// <summary>The first tier that holds the level.</summary>
    public TierIdType GetTierId(int playerLevel)
    {
        foreach (var tier in Tiers)
        {
            if (tier.Levels.IsInRange(playerLevel))
                return tier.TierIdType;
        }

        return TierIdType.None;
    }

    protected override void Fields(FieldStream f)
    {
        Tiers = f.Array(Tiers) ?? [];
    }
}
