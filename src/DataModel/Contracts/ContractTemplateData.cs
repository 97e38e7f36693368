using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class ContractTemplateData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    /// <summary>The layers on which progress counts.</summary>
    public MapLayerType[] MapLayerRefs { get; set; } = [];

    public ContractTypes Type { get; set; }

    /// <summary>What counts for a contract of captures.</summary>
    public CreatureRarityType[] CreatureCaptureRarities { get; set; } = [];

    /// <summary>What counts for a contract of items.</summary>
    public ResourceType[] ItemUsageTypes { get; set; } = [];

    /// <summary>What counts for a contract of places.</summary>
    public long[] POIDataRefs { get; set; } = [];

    public string DeliveryReceiverPrefabName { get; set; } = "";

    public float DeliveryReceiverHintHeightOffset { get; set; }

    /// <summary>How far from the giver the receiver stands, in metres.</summary>
    public int DeliveryTakerMinDistance { get; set; }

    public int DeliveryTakerMaxDistance { get; set; }

    /// <summary>The amount asked for is drawn from here.</summary>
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
