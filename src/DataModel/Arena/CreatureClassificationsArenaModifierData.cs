/*
 * Filters creatures by classification, with IncludeOrExclude deciding whether the listed ones are
 * let in or kept out.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class CreatureClassificationsArenaModifierData : Record, IArenaModifierData
{
    public IncludeOrExcludeType IncludeOrExclude { get; set; }

    public CreatureClassificationType[] CreatureClassifications { get; set; } = [];

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        IncludeOrExclude = f.Enum(IncludeOrExclude);
        // Null becomes an empty array, so readers need no null check after this.
        CreatureClassifications = f.Enums(CreatureClassifications) ?? [];
    }
}
