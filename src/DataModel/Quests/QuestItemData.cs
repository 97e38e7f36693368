using LibCore.Serialization;

namespace RuvAzor.Data;

public class QuestItemData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public MapLayerType MapWorld { get; set; }

    public Range Levels { get; set; }

    public QuestData? QuestData { get; set; }

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapWorld = f.Enum(MapWorld);
        Levels = f.Range(Levels);
        QuestData = f.Abstract(QuestData);
        Rewards = f.Record(Rewards);
    }
}
