using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A shop item that may be offered, by its id.</summary>
public class BombOfferVariantSettings : Record
{
    public int DataRef { get; set; }

    public float Weight { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataRef = f.Int32(DataRef);
        Weight = f.Float32(Weight);
    }
}
