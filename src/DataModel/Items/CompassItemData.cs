/*
 * Carries what a compass item adds to the chest range and to the catching range, as two separate
 * values.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("3c07aa07-c322-4dbc-91dd-9780d244f2ee")]
public class CompassItemData : Record, IConsumableItemDataEx
{
    public float AddChestRange { get; set; }

    public float AddCatchingRange { get; set; }

    protected override void Fields(FieldStream f)
    {
        AddChestRange = f.Float32(AddChestRange);
        AddCatchingRange = f.Float32(AddCatchingRange);
    }
}
