using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A stage of a gathering event.</summary>
public class GatheringEventSlotData : Record
{
    public RewardType MainRewardType { get; set; }

    public RewardType AddRewardType { get; set; }

    /// <summary>What the stage asks for: the first one whose conditions hold.</summary>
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
