using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Where the map may open for players of a language when the device gives no position.</summary>
public class DefaultGPSPositionVariant : Record
{
    public LocLanguage Language { get; set; }

    public double Latitude { get; set; }

    public double Longitude { get; set; }

    protected override void Fields(FieldStream f)
    {
        Language = f.Enum(Language);
        Latitude = f.Float64(Latitude);
        Longitude = f.Float64(Longitude);
    }
}
