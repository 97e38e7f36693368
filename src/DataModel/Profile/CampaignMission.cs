/*
 * Holds a campaign mission's state and its generated enemy team, empty by default. An unset State
 * is 0, which is no named state.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("9965c145-e233-4ba3-bc18-9d1368219eb8")]
public class CampaignMission
{
    public long MissionRef { get; set; }

    public CampaignMissionState State { get; set; }

    public long? CatchCreatureRef { get; set; }

    public int EnemyLevel { get; set; }

    public GeneratedEnemyData[] EnemyTeamGeneratedData { get; set; } = [];
}
