/*
 * Describes a map item that is clicked for rewards, with one list of calls in Fields that both
 * reads and writes it.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("b411dce1-78c5-44d1-b409-168b07b7a072")]
public class ClickableItemData : Record, IPrefabSettingsRef, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string PrefabName { get; set; } = "";

    public RewardDataList? Rewards { get; set; }

    public override string ToString() => $"[#{DataId}]";

    /// <summary>
    /// The call order is the stored layout; Rewards comes last and may be null.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        PrefabName = f.Text(PrefabName);
        Rewards = f.Record(Rewards);
    }
}
