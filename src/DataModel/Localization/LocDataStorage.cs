using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>All texts of the game: those of the interface by key, and those of the game data by record.</summary>
public class LocDataStorage : Record
{
    public LocEntry[] SimpleKeys { get; set; } = [];

    public EntityLocEntry[] Entities { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        SimpleKeys = f.Array(SimpleKeys) ?? [];
        Entities = f.Array(Entities) ?? [];
    }
}
