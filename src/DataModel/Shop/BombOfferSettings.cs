/*
 * Lists the weighted shop items that one bomb offer can choose from; a missing list becomes empty.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class BombOfferSettings : Record
{
    public BombOfferVariantSettings[] Variants { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Variants = f.Array(Variants) ?? [];
    }
}
