using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureStarRatingPreset : Record
{
    public long DataId { get; set; }

    public CreatureStarRatingPresetSettings[] Settings { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Settings = f.Array(Settings) ?? [];
    }
}
