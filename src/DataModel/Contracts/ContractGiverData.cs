/*
 * Describes a giver of contracts: how it is shown and which templates it has on offer. The
 * variants hold template ids only, not the templates themselves.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class ContractGiverData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public float MapScale { get; set; }

    public float HintHeightOffset { get; set; }

    public string PrefabName { get; set; } = "";

    public ContractVariantData[] ContractVariants { get; set; } = [];

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapScale = f.Float32(MapScale);
        HintHeightOffset = f.Float32(HintHeightOffset);
        PrefabName = f.Text(PrefabName);
        // A missing array becomes an empty one, so readers needn't check for null.
        ContractVariants = f.Array(ContractVariants) ?? [];
    }
}
