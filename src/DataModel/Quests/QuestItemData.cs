/*
 * Ties a task to the levels, the map layer and the rewards of one quest. The kind of quest comes
 * from the nested QuestData, which therefore must be set before QuestType is read.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A quest that players of some levels are given on one layer of the map.</summary>
public class QuestItemData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public MapLayerType MapWorld { get; set; }

    public Range Levels { get; set; }

    public QuestData QuestData { get; set; } = null!;

    public RewardDataList? Rewards { get; set; }

    /// <summary>
    /// Derived from the task, so JSON leaves it out.
    /// </summary>
    [JsonIgnore]
    public QuestType QuestType => QuestData.QuestType;

    public override string ToString() => $"[#{DataId} {QuestData}]";

    protected override void Fields(FieldStream f)
    {
        // Read first so that the error for a missing task can name the quest.
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapWorld = f.Enum(MapWorld);
        Levels = f.Range(Levels);
        // A quest without a task stops the load here, instead of failing later in QuestType.
        QuestData = f.Abstract(QuestData) ?? throw new InvalidOperationException($"Quest {DataId} has no task");
        Rewards = f.Record(Rewards);
    }
}
