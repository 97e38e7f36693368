/*
 * Groups three arena filters, by creature type, classification and element, under one key. Fields
 * stores the key and then the filters; the Loc texts stay out of both the binary and the JSON
 * form.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Which creatures may fight; a missing modifier restricts nothing.</summary>
public class BattleArenaModifierPresetData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public CreatureTypesArenaModifierData? CreatureTypesArenaModifier { get; set; }

    public CreatureClassificationsArenaModifierData? CreatureClassificationsArenaModifier { get; set; }

    public CreatureElementalsArenaModifierData? CreatureElementalsArenaModifier { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        // Each filter may be null, and the null has to survive here, since an empty filter is not
        // the same as none.
        CreatureTypesArenaModifier = f.Record(CreatureTypesArenaModifier);
        CreatureClassificationsArenaModifier = f.Record(CreatureClassificationsArenaModifier);
        CreatureElementalsArenaModifier = f.Record(CreatureElementalsArenaModifier);
    }
}
