/*
 * Adds optional rewards to the shared mission fields, which Fields handles first through the base
 * class.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Campaigns;

[BinSerializable("065f21bb-62f3-478c-8aad-a80d94176996")]
public class ChestMissionData : CampaignMissionData
{
    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Rewards = f.Record(Rewards);
    }
}
