/*
 * Lets authored missions name their class by a short type name.
 */
namespace RuvAzor.Data.Campaigns;

public sealed class CampaignMissionResolver()
    : ShortNameResolver("Type", nameof(CampaignMissionData), "MissionData", CampaignMissionData.GetClassName);
