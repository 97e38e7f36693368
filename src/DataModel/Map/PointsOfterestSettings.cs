/*
 * Wraps the points of interest settings as a record of their own, passing calculation on to Data
 * and replacing a null one when streamed.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class PointsOfterestSettings : Record, ICalculatedValuesHolder
{
    public PointsOfterestSettingsData Data { get; set; } = new();

    public void CalculateValues(FullClientData data) => Data.CalculateValues(data);

    protected override void Fields(FieldStream f)
    {
        Data = f.Record(Data) ?? new();
    }
}
