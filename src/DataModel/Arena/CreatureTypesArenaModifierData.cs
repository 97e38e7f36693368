using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureTypesArenaModifierData : Record
{
    protected override void Fields(FieldStream f)
    {
    }
}
