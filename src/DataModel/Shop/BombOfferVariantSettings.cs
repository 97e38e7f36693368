using LibCore.Serialization;

namespace RuvAzor.Data;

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
