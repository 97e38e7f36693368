/*
 * Numbers the player tiers from 0, so an unset value means Tier1, not None.
 */
namespace RuvAzor.Data;

public enum TierIdType
{
    None = -1,
    Tier1 = 0,
    Tier2 = 1,
    Tier3 = 2,
    Tier4 = 3,
}
