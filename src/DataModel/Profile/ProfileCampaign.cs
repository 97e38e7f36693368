/*
 * Finds a player's record of a mission in two steps, first the campaign, then the mission within
 * it, each by a linear search.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("5b2a88e0-f1bf-41ed-a710-15d4b1a46b0c")]
public class ProfileCampaign
{
    public CampaignInfo[] Campaigns { get; set; } = [];

    public CampaignMission? GetMission(CampaignTypes campaignType, MissionDesc desc)
    {
        // The type and the reference must both match; a campaign or mission with no entry gives
        // null.
        var campaign = Array.Find(Campaigns, x => x.CampaignType == campaignType && x.CampaignRef == desc.CampaignRef);
        return campaign == null ? null : Array.Find(campaign.Missions, x => x.MissionRef == desc.MissionRef);
    }
}
