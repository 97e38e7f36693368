using LibCore.Serialization;

namespace RuvAzor.Data;

public class RewardData : Record
{
    public RewardType Type { get; set; }

    public long DataRef { get; set; }

    public Range Count { get; set; }

    public TierCounts? TierCounts { get; set; }

    public float Probability { get; set; }

    public float Weight { get; set; }

    public RewardDataList? RandomItems { get; set; }

    public string CustomIcon { get; set; } = "";

    public bool Visible { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.RewardType(Type);
        DataRef = f.Int64(DataRef);
        Count = f.Range(Count);
        TierCounts = f.Record(TierCounts);
        Probability = f.Float32(Probability);
        Weight = f.Float32(Weight);
        RandomItems = f.Record(RandomItems);
        CustomIcon = f.Text(CustomIcon);
        Visible = f.Bool(Visible);
    }
}
