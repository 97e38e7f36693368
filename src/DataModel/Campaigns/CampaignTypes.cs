/*
 * The kinds of campaign, one for each ScheduledCampaignSettingsData.
 */
namespace RuvAzor.Data;

public enum CampaignTypes
{
    Battle = 0,
    Catch = 1,
    Mixed = 2,
}
