using LibCore.Serialization;

namespace RuvAzor.Data;

public class GatheringEventSlotData : Record
{
    public RewardType MainRewardType { get; set; }

    public RewardType AddRewardType { get; set; }

    public GatheringEventSlotResourcesData[] Resources { get; set; } = [];

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        MainRewardType = f.RewardType(MainRewardType);
        AddRewardType = f.RewardType(AddRewardType);
        Resources = f.Array(Resources) ?? [];
        Rewards = f.Record(Rewards);
    }
}
