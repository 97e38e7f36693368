using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A creature that stands anywhere, on no quad's grid.</summary>
public class MapGlobalCreatureInfo : Record, IVisualMapItem
{
    public int Id { get; set; }

    public long DataRef { get; set; }

    public GeoCoordinates Position { get; set; }

    /// <summary>When it leaves; 0 for never.</summary>
    public long DestroyTimeUTC { get; set; }

    /// <summary>The bait that has attracted it.</summary>
    public int CatchBaitUid { get; set; }

    [BinIgnore]
    public bool CanCreateView => true;

    [BinIgnore]
    public bool ShouldBeHiddenOutsideOfVisibilityArea => false;

    [BinIgnore]
    public bool IsPointOfInterest => false;

    public MapItemDesc ToDesc() => new(0, Id);

    public override string ToString() => $"[#{Id} data=#{DataRef}]";

    protected override void Fields(FieldStream f)
    {
        Id = f.Int32(Id);
        DataRef = f.Int64(DataRef);
        Position = f.Coordinates(Position);
        DestroyTimeUTC = f.Int64(DestroyTimeUTC);
        CatchBaitUid = f.Int32(CatchBaitUid);
    }
}
