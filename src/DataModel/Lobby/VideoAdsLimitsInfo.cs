using LibCore.Serialization;

namespace RuvAzor.Data;

public class VideoAdsLimitsInfo : Record
{
    public CreatureRarityType[] CreatureRarityTypes { get; set; } = [];

    public float SequentialVideoAdsTimeInHours { get; set; }

    public float CooldownDurationInHours { get; set; }

    protected override void Fields(FieldStream f)
    {
        CreatureRarityTypes = f.Enums(CreatureRarityTypes) ?? [];
        SequentialVideoAdsTimeInHours = f.Float32(SequentialVideoAdsTimeInHours);
        CooldownDurationInHours = f.Float32(CooldownDurationInHours);
    }
}
