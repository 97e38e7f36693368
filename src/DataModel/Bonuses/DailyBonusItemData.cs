using LibCore.Serialization;

namespace RuvAzor.Data;

public class DailyBonusItemData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public RewardInfo? Item { get; set; }

    public RewardInfo? VIPItem { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Item = f.Record(Item);
        VIPItem = f.Record(VIPItem);
    }
}
