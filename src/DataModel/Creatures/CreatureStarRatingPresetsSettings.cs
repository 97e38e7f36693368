using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureStarRatingPresetsSettings : Record
{
    public object? Data { get; set; }

    protected override void Fields(FieldStream f)
    {
        /* CHECK Data: int32 count, then count elements each as `record CreatureStarRatingPreset` (see below) */
    }
}
