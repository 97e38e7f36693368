/*
 * Filters creatures by type, either admitting only the listed ones or barring them, as
 * IncludeOrExclude says.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class CreatureTypesArenaModifierData : Record, IArenaModifierData
{
    public IncludeOrExcludeType IncludeOrExclude { get; set; }

    public CreatureType[] CreatureTypes { get; set; } = [];

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        IncludeOrExclude = f.Enum(IncludeOrExclude);
        // A null list turns into an empty one here.
        CreatureTypes = f.Enums(CreatureTypes) ?? [];
    }
}
