/*
 * Filters creatures by element; the list means nothing without IncludeOrExclude, which decides
 * whether it admits or bars.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class CreatureElementalsArenaModifierData : Record, IArenaModifierData
{
    public IncludeOrExcludeType IncludeOrExclude { get; set; }

    public CreatureElementalType[] CreatureElementals { get; set; } = [];

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        IncludeOrExclude = f.Enum(IncludeOrExclude);
        // A missing list is replaced by an empty one, never left null.
        CreatureElementals = f.Enums(CreatureElementals) ?? [];
    }
}
