using LibCore.Serialization;

namespace RuvAzor.Data;

public class SingleItemData : Record
{
    public string IconName { get; set; } = "";

    public RewardInfo? Item { get; set; }

    protected override void Fields(FieldStream f)
    {
        IconName = f.Text(IconName);
        Item = f.Record(Item);
    }
}
