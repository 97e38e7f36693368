using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A movement preset of a layer; it has no fields yet.</summary>
public class MovementData : Record
{
    protected override void Fields(FieldStream f)
    {
    }
}
