/*
 * Ties a range of player levels to the campaign schedules meant for it, and takes both through one
 * Fields pass.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The scheduled campaigns for players of some levels.</summary>
public class CampaignGroupData : Record
{
    public Range Levels { get; set; }

    public ScheduledCampaignSettingsData[] CampaignSettings { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Levels = f.Range(Levels);
        CampaignSettings = f.Array(CampaignSettings) ?? [];
    }
}
