using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureClassificationsArenaModifierData : Record
{
    protected override void Fields(FieldStream f)
    {
    }
}
