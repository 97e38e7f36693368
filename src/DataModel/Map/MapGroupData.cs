using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A rule for what appears around the player: what, how much of it, where, when and for whom.</summary>
public class MapGroupData : Record, IGameDataItem, ICalculatedValuesHolder
{
    [PrimaryKey]
    public long DataId { get; set; }

    public string Name { get; set; } = "";

    public bool AvailableToPlayer { get; set; }

    public MapLayerType MapLayer { get; set; }

    public GroupContentType Type { get; set; }

    public MapCreatureMode CreatureMode { get; set; } = MapCreatureMode.Default;

    public float CatchWithAttackPercent { get; set; }

    public GroupGenerationType GenerationType { get; set; }

    public GroupVisibilityType Visibility { get; set; }

    public long[] EventDataRefs { get; set; } = [];

    public int PointCount { get; set; }

    /// <summary>How many of the points stay within the distances around the player.</summary>
    public int MinPointCount { get; set; }

    /// <summary>The player levels that see the group; zero for all.</summary>
    [JsonIgnore]
    public Range SpawnLevels { get; set; }

    /// <summary>The parts of the day in which the group appears.</summary>
    [JsonIgnore]
    public MapGroupActivePeriodData[] ActivePeriodData { get; set; } = [];

    /// <summary>What a point holds.</summary>
    public RandomItemContainer? Items { get; set; }

    public float MinDistanceFromPlayer { get; set; }

    public float MaxDistanceFromPlayer { get; set; }

    public RewardDataList? Rewards { get; set; }

    /// <summary>The authored form of <see cref="SpawnLevels"/>.</summary>
    [BinIgnore]
    public int[]? Levels { get; set; }

    /// <summary>The day in equal parts: a moment at which one begins, and their length, both as hh:mm.</summary>
    [BinIgnore]
    public string[]? ActivePeriods { get; set; }

    /// <summary>Single parts of the day: when each begins and how long it lasts, both as hh:mm.</summary>
    [BinIgnore]
    public string[][]? Lifetime { get; set; }

    public bool IsVisibleByLevel(int playerLevel) => SpawnLevels.IsOpenTo(playerLevel);

    public void CalculateValues(FullClientData data)
    {
        SpawnLevels = LevelRange.Parse(Levels) ?? SpawnLevels;
        if (Lifetime.NotEmpty())
            ActivePeriodData = [.. Lifetime.Select(DayPeriods.Single)];
        else if (ActivePeriods.NotEmpty())
            ActivePeriodData = DayPeriods.WholeDay(ActivePeriods);
    }

    public override string ToString() => $"[#{DataId} {Name} {GenerationType}]";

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
