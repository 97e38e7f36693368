using LibCore.Serialization;

namespace RuvAzor.Data;

public class GatheringEventData : Record
{
    public long DataId { get; set; }

    public MapLayerType? MapWorld { get; set; }

    public string PrefabName { get; set; } = "";

    public ResourceType? TrackingResource { get; set; }

    public ConditionData[] Conditions { get; set; } = [];

    public GatheringEventSlotData[] Stages { get; set; } = [];

    public GatheringEventStartResData? StartResources { get; set; }

    public bool IsNeedUIMarker { get; set; }

    public bool IsItemReward { get; set; }

    public bool IsCooperativeEvent { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        MapWorld = f.Optional(MapWorld, static (s, x) => s.Enum(x));
        PrefabName = f.Text(PrefabName);
        TrackingResource = f.Optional(TrackingResource, static (s, x) => s.ResourceType(x));
        Conditions = f.Array(Conditions) ?? [];
        Stages = f.Array(Stages) ?? [];
        StartResources = f.Record(StartResources);
        IsNeedUIMarker = f.Bool(IsNeedUIMarker);
        IsItemReward = f.Bool(IsItemReward);
        IsCooperativeEvent = f.Bool(IsCooperativeEvent);
    }
}
