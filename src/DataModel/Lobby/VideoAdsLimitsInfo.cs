/*
 * Holds the rarities and the two durations, in hours, that limit video ads.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("2ebdb660-90f2-49d6-81be-41adfb798045")]
public class VideoAdsLimitsInfo : Record
{
    /// <summary>
    /// Common alone is the default, but only for an object that Fields hasn't filled.
    /// </summary>
    public CreatureRarityType[] CreatureRarityTypes { get; set; } = [CreatureRarityType.Common];

    public float SequentialVideoAdsTimeInHours { get; set; } = 1;

    public float CooldownDurationInHours { get; set; } = 4;

    protected override void Fields(FieldStream f)
    {
        // A missing array becomes empty rather than going back to Common.
        CreatureRarityTypes = f.Enums(CreatureRarityTypes) ?? [];
        SequentialVideoAdsTimeInHours = f.Float32(SequentialVideoAdsTimeInHours);
        CooldownDurationInHours = f.Float32(CooldownDurationInHours);
    }
}
