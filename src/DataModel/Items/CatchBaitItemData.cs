/*
 * Adds spawn counts, a delay and two item containers to the spawn radii of its base class.
 * ConsumableItemData exposes it as ItemData when the item's type is CatchBait.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A bait that draws creatures to the player.</summary>
[BinSerializable("9a0a16d6-7f13-4c54-9c30-bce8cbe1ebe9")]
public class CatchBaitItemData : ConsumableItemSpawnData
{
    public int MaxSpawnCount { get; set; }

    public float DelayTimeSec { get; set; }

    public int NormalItemsSpawnCount { get; set; }

    public int MustHaveItemsSpawnCount { get; set; }

    public RandomItemContainer? NormalItems { get; set; }

    public RandomItemContainer? MustHaveItems { get; set; }

    protected override void Fields(FieldStream f)
    {
        // The base writes its two radii first, so they lead the stored record; reading relies on
        // the same order.
        base.Fields(f);
        MaxSpawnCount = f.Int32(MaxSpawnCount);
        DelayTimeSec = f.Float32(DelayTimeSec);
        NormalItemsSpawnCount = f.Int32(NormalItemsSpawnCount);
        MustHaveItemsSpawnCount = f.Int32(MustHaveItemsSpawnCount);
        NormalItems = f.Record(NormalItems);
        MustHaveItems = f.Record(MustHaveItems);
    }
}
