using LibCore.Serialization;

namespace RuvAzor.Data;

public class UpgradePetLeveldata : Record
{
    public int Pets { get; set; }

    protected override void Fields(FieldStream f)
    {
        Pets = f.Int32(Pets);
    }
}
