/*
 * Keeps the point of interest entries and a lookup from each kind to its entry. The lookup is
 * never stored: it is rebuilt after a binary read and again by CalculateValues, which serves
 * entries that came another way. Changing PointsOfInterest afterwards leaves it stale until the
 * next rebuild.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class PointsOfterestSettingsData : Record, ICalculatedValuesHolder
{
    public MapPointOfInterestData[] PointsOfInterest { get; set; } = [];

    /// <summary>The entry that serves each kind of point.</summary>
    [BinIgnore, JsonIgnore]
    public Dictionary<PointOfInterestType, MapPointOfInterestData> MapPointsOfInterest { get; private set; } = [];

    public void CalculateValues(FullClientData data)
    {
        foreach (var point in PointsOfInterest)
            point.CalculateValues(data);
        MapPointsOfInterest = ByKind();
    }

    protected override void Fields(FieldStream f)
    {
        // Unlike other record arrays, a null one is refused here instead of becoming empty.
        PointsOfInterest = f.Array(PointsOfInterest) ?? throw new InvalidOperationException("The points of interest are missing");
        if (f.IsReading)
            MapPointsOfInterest = ByKind();
    }

    /// <summary>
    /// An entry with two kinds yields two keys to the same object; a kind listed twice, even across
    /// entries, makes ToDictionary throw.
    /// </summary>
    private Dictionary<PointOfInterestType, MapPointOfInterestData> ByKind() =>
        PointsOfInterest.SelectMany(x => x.POIKinds, (point, kind) => (point, kind)).ToDictionary(x => x.kind, x => x.point);
}
