/*
 * A mission built around a random creature, with optional price and rewards; its Fields runs the
 * base class first, so the shared mission fields lead the stream.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Campaigns;

[BinSerializable("c3e8e0ec-340e-4950-98bc-7a77e72a8e33")]
public class CatchMissionData : CampaignMissionData
{
    public RandomItemContainer? RandomCreature { get; set; }

    public ResPriceData? Price { get; set; }

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        RandomCreature = f.Record(RandomCreature);
        Price = f.Record(Price);
        Rewards = f.Record(Rewards);
    }
}
