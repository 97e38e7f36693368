/*
 * Groups the star settings under one preset id and finds the entry for a given star count.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What the stars of some species take and give.</summary>
public class CreatureStarRatingPreset : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public CreatureStarRatingPresetSettings[] Settings { get; set; } = [];

    [JsonIgnore]
    public bool AvailableToPlayer => true;

    public CreatureStarRatingPresetSettings? GetStarRatingSettings(int stars)
    {
        // Entries are matched by their Stars value and not by index, so gaps and any order are
        // allowed; the first of two equal counts wins.
        foreach (var entry in Settings)
        {
            if (entry.Stars == stars)
                return entry;
        }

        return null;
    }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Settings = f.Array(Settings) ?? [];
    }
}
