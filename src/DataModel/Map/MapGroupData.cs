using LibCore.Serialization;

namespace RuvAzor.Data;

public class MapGroupData : Record
{
    public long DataId { get; set; }

    public string Name { get; set; } = "";

    public bool AvailableToPlayer { get; set; }

    public MapLayerType MapLayer { get; set; }

    public GroupContentType Type { get; set; }

    public GroupGenerationType GenerationType { get; set; }

    public GroupVisibilityType Visibility { get; set; }

    public long[] EventDataRefs { get; set; } = [];

    public int PointCount { get; set; }

    public int MinPointCount { get; set; }

    public Range SpawnLevels { get; set; }

    public MapGroupActivePeriodData[] ActivePeriodData { get; set; } = [];

    public RandomItemContainer? Items { get; set; }

    public float MinDistanceFromPlayer { get; set; }

    public float MaxDistanceFromPlayer { get; set; }

    public RewardDataList? Rewards { get; set; }

    public MapCreatureMode CreatureMode { get; set; }

    public float CatchWithAttackPercent { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Name = f.Text(Name);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapLayer = f.Enum(MapLayer);
        Type = f.Enum(Type);
        GenerationType = f.Enum(GenerationType);
        Visibility = f.Enum(Visibility);
        EventDataRefs = f.Int64s(EventDataRefs) ?? [];
        PointCount = f.Int32(PointCount);
        MinPointCount = f.Int32(MinPointCount);
        SpawnLevels = f.Range(SpawnLevels);
        ActivePeriodData = f.Array(ActivePeriodData) ?? [];
        Items = f.Record(Items);
        MinDistanceFromPlayer = f.Float32(MinDistanceFromPlayer);
        MaxDistanceFromPlayer = f.Float32(MaxDistanceFromPlayer);
        Rewards = f.Record(Rewards);
        CreatureMode = f.Enum(CreatureMode);
        CatchWithAttackPercent = f.Float32(CatchWithAttackPercent);
    }
}
