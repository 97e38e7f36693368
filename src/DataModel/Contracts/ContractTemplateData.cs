using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class ContractTemplateData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public MapLayerType[] MapLayerRefs { get; set; } = [];

    public ContractTypes Type { get; set; }

    public CreatureRarityType[] CreatureCaptureRarities { get; set; } = [];

    public ResourceType[] ItemUsageTypes { get; set; } = [];

    public long[] POIDataRefs { get; set; } = [];

    public string DeliveryReceiverPrefabName { get; set; } = "";

    public float DeliveryReceiverHintHeightOffset { get; set; }

    public int DeliveryTakerMinDistance { get; set; }

    public int DeliveryTakerMaxDistance { get; set; }

    public Range TargetAmountRange { get; set; }

    public float DurationMinutes { get; set; }

    public RewardDataList? Rewards { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocAdditionalDescription { get; set; } = "";

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapLayerRefs = f.Enums(MapLayerRefs) ?? [];
        Type = f.Enum(Type);
        CreatureCaptureRarities = f.Enums(CreatureCaptureRarities) ?? [];
        ItemUsageTypes = f.ResourceTypes(ItemUsageTypes) ?? [];
        POIDataRefs = f.Int64s(POIDataRefs) ?? [];
        DeliveryReceiverPrefabName = f.Text(DeliveryReceiverPrefabName);
        DeliveryReceiverHintHeightOffset = f.Float32(DeliveryReceiverHintHeightOffset);
        DeliveryTakerMinDistance = f.Int32(DeliveryTakerMinDistance);
        DeliveryTakerMaxDistance = f.Int32(DeliveryTakerMaxDistance);
        TargetAmountRange = f.Range(TargetAmountRange);
        DurationMinutes = f.Float32(DurationMinutes);
        Rewards = f.Record(Rewards);
    }
}
