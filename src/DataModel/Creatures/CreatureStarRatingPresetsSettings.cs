/*
 * Holds the star rating presets and indexes them by DataId.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class CreatureStarRatingPresetsSettings : Record, ICalculatedValuesHolder
{
    public CreatureStarRatingPreset[] Data { get; set; } = [];

    [BinIgnore, JsonIgnore]
    public Dictionary<long, CreatureStarRatingPreset> PresetsMap { get; private set; } = [];

    /// <summary>
    /// ToDictionary throws when two presets share a DataId.
    /// </summary>
    public void CalculateValues(FullClientData data) => PresetsMap = Data.ToDictionary(x => x.DataId);

    protected override void Fields(FieldStream f)
    {
        Data = f.Array(Data) ?? throw new InvalidOperationException("The star rating presets are missing");
        // The map is not stored, so it is rebuilt from Data after a read.
        if (f.IsReading)
            PresetsMap = Data.ToDictionary(x => x.DataId);
    }
}
