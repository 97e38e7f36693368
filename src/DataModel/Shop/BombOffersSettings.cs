/*
 * Sets when bombs are offered and how many a player may have, with a separate list of choices for
 * explosion, freeze and random bombs. The three lists are never null after loading, though their
 * Variants may be empty.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class BombOffersSettings : Record
{
    public int MinSequentialMapCatchingLosses { get; set; }

    /// <summary>
    /// Stands beside separate maximums for explosion and freeze bombs, so changing one limit does
    /// not adjust the others.
    /// </summary>
    public int TotalBombsLimit { get; set; }

    public int MaxExplosionBombsAmount { get; set; }

    public int MaxFreezeBombsAmount { get; set; }

    public BombOfferSettings ExplosionBombsOffer { get; set; } = new();

    public BombOfferSettings FreezeBombsOffer { get; set; } = new();

    public BombOfferSettings RandomBombsOffer { get; set; } = new();

    protected override void Fields(FieldStream f)
    {
        MinSequentialMapCatchingLosses = f.Int32(MinSequentialMapCatchingLosses);
        TotalBombsLimit = f.Int32(TotalBombsLimit);
        MaxExplosionBombsAmount = f.Int32(MaxExplosionBombsAmount);
        MaxFreezeBombsAmount = f.Int32(MaxFreezeBombsAmount);
        ExplosionBombsOffer = f.Record(ExplosionBombsOffer) ?? new();
        FreezeBombsOffer = f.Record(FreezeBombsOffer) ?? new();
        RandomBombsOffer = f.Record(RandomBombsOffer) ?? new();
    }
}
