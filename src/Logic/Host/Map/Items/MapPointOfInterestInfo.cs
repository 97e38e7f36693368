using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A real place that the game makes something of.</summary>
[BinSerializable("d00b9116-5498-45ac-a79f-db811cc3c004")]
public class MapPointOfInterestInfo : MapItemInfo
{
    public PointOfInterestType Type { get; set; }

    public GeoCoordinates GeoPosition { get; set; }

    public long CooldownEndTimeUTC { get; set; }

    /// <summary>The quad's points that the place covers.</summary>
    public List<int> occupiedGridPositionIndexes { get; set; } = [];

    [BinIgnore]
    public override bool IsPointOfInterest => true;

    /// <summary>Who waits behind the place, once the player has looked; somebody else after each victory.</summary>
    [BinIgnore]
    public MapBossInfo? Boss { get; set; }

    public override string ToString() => $"[{base.ToString()} CooldownEndTimeUTC={new DateTime(CooldownEndTimeUTC, DateTimeKind.Utc):u}]";

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Type = f.Enum(Type);
        GeoPosition = f.Coordinates(GeoPosition);
        CooldownEndTimeUTC = f.Int64(CooldownEndTimeUTC);
        occupiedGridPositionIndexes = f.Int32List(occupiedGridPositionIndexes) ?? [];
    }
}
