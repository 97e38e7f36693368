using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What a pet needs for its next level.</summary>
public class UpgradePetLeveldata : Record
{
    /// <summary>Copies of the pet; one of them stays.</summary>
    public int Pets { get; set; }

    protected override void Fields(FieldStream f)
    {
        Pets = f.Int32(Pets);
    }
}
