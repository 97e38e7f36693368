using LibCore.Serialization;

namespace RuvAzor.Data;

public class BattleArenaModifierPresetData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public CreatureTypesArenaModifierData? CreatureTypesArenaModifier { get; set; }

    public CreatureClassificationsArenaModifierData? CreatureClassificationsArenaModifier { get; set; }

    public CreatureElementalsArenaModifierData? CreatureElementalsArenaModifier { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        CreatureTypesArenaModifier = f.Record(CreatureTypesArenaModifier);
        CreatureClassificationsArenaModifier = f.Record(CreatureClassificationsArenaModifier);
        CreatureElementalsArenaModifier = f.Record(CreatureElementalsArenaModifier);
    }
}
