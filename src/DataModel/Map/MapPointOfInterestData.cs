using LibCore.Serialization;

namespace RuvAzor.Data;

public class MapPointOfInterestData : Record
{
    [PrimaryKey]
    public PointOfInterestType[] POIKinds { get; set; } = [];

    public PointOfInterestLogicalType LogicalType { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string[] PrefabNames { get; set; } = [];

    public long DataId { get; set; }

    public long EntityId { get; set; }

    public float CooldownSeconds { get; set; }

    public float HintHeightOffset { get; set; }

    public int MinDistanceBetweenObjects { get; set; }

    public MapLayerType[] MapLayerRefs { get; set; } = [];

    public Range SpawnLevels { get; set; }

    protected override void Fields(FieldStream f)
    {
        POIKinds = f.Enums(POIKinds) ?? [];
        LogicalType = f.Enum(LogicalType);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        PrefabNames = f.Texts(PrefabNames) ?? [];
        DataId = f.Int64(DataId);
        EntityId = f.Int64(EntityId);
        CooldownSeconds = f.Float32(CooldownSeconds);
        HintHeightOffset = f.Float32(HintHeightOffset);
        MinDistanceBetweenObjects = f.Int32(MinDistanceBetweenObjects);
        MapLayerRefs = f.Enums(MapLayerRefs) ?? [];
        SpawnLevels = f.Range(SpawnLevels);
    }
}
