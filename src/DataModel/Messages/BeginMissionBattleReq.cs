/*
 * Asks to begin a campaign battle; both campaign and mission are non-nullable here.
 */
namespace RuvAzor.Data;

public class BeginMissionBattleReq : IServerResponse
{
    public CampaignTypes CampaignType { get; set; }

    public MissionDesc Mission { get; set; }
}
