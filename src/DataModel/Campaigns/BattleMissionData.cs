/*
 * Adds a battle to a campaign mission: an enemy team, a price and rewards, of which the last two
 * may be null. Fields lets the base store its part first.
 */
using LibCore.Serialization;

namespace RuvAzor.Data.Campaigns;

[BinSerializable("64af9c78-540b-4baf-8002-6fde4949ba0c")]
public class BattleMissionData : CampaignMissionData, IBattleDataSource
{
    public float DeltaBattlePowerPercent { get; set; }

    public BattleMissionCreatureData[] EnemyTeam { get; set; } = [];

    public ResPriceData? Price { get; set; }

    public RewardDataList? Rewards { get; set; }

    [BinIgnore]
    public string LocEnemyName { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        DeltaBattlePowerPercent = f.Float32(DeltaBattlePowerPercent);
        // A null team becomes an empty one, whereas a null price or reward stays null.
        EnemyTeam = f.Array(EnemyTeam) ?? [];
        Price = f.Record(Price);
        Rewards = f.Record(Rewards);
    }
}
