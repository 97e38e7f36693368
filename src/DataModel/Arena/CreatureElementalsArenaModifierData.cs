using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureElementalsArenaModifierData : Record
{
    protected override void Fields(FieldStream f)
    {
    }
}
