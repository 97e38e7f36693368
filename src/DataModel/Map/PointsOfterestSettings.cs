using LibCore.Serialization;

namespace RuvAzor.Data;

public class PointsOfterestSettings : Record
{
    public PointsOfterestSettingsData? Data { get; set; }

    protected override void Fields(FieldStream f)
    {
        Data = f.Record(Data);
    }
}
