using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What the game makes of some kinds of places on the map.</summary>
public class MapPointOfInterestData : Record, IGameDataItem, ICalculatedValuesHolder
{
    [PrimaryKey]
    public PointOfInterestType[] POIKinds { get; set; } = [];

    public PointOfInterestLogicalType LogicalType { get; set; }

    public bool AvailableToPlayer { get; set; }

    /// <summary>One of them is picked for each place.</summary>
    public string[] PrefabNames { get; set; } = [];

    public long DataId { get; set; }

    /// <summary>The chest, item, boss or species that the place holds.</summary>
    public long EntityId { get; set; }

    /// <summary>How long a used place rests.</summary>
    public float CooldownSeconds { get; set; }

    public float HintHeightOffset { get; set; }

    /// <summary>Places of the same <see cref="LogicalType"/> that are closer together are left out.</summary>
    public int MinDistanceBetweenObjects { get; set; }

    public MapLayerType[] MapLayerRefs { get; set; } = [];

    /// <summary>The player levels that see such places; zero for all.</summary>
    [JsonIgnore]
    public Range SpawnLevels { get; set; }

    /// <summary>The authored form of <see cref="SpawnLevels"/>.</summary>
    [BinIgnore]
    public int[]? Levels { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocAddDescription { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocInteraction { get; set; } = "";

    public bool IsVisibleByLevel(int playerLevel) => SpawnLevels.IsOpenTo(playerLevel);

    public void CalculateValues(FullClientData data) => SpawnLevels = LevelRange.Parse(Levels) ?? SpawnLevels;

    public override string ToString() =>
        $"[#{string.Join('|', POIKinds)}: {LogicalType}, id={DataId}, EntityId={EntityId}, CooldownSeconds={CooldownSeconds}]";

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
