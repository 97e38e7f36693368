/*
 * Stores a numbered set of rewards. RewardDataList.FindPreset returns this very array, so changing
 * it changes the lists resolved from it.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Rewards that many reward lists share.</summary>
public class RewardPresetData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public RewardData[] Rewards { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Rewards = f.Array(Rewards) ?? [];
    }
}
