/*
 * Carries the rewards multiplier of a consumable item, reached through ItemData when the type is
 * CatchIncreasedRewards.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("16849ff8-3d0d-4837-8b40-dfc37e692718")]
public class CatchIncreasedRewardsItemData : Record, IConsumableItemDataEx
{
    public float RewardsMultiplier { get; set; }

    protected override void Fields(FieldStream f)
    {
        RewardsMultiplier = f.Float32(RewardsMultiplier);
    }
}
