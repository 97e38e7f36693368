using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The campaigns of one type that follow one another, over and over.</summary>
public class ScheduledCampaignSettingsData : Record
{
    public CampaignTypes CampaignType { get; set; }

    public ScheduledCampaignData[] CampaignVariants { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        CampaignType = f.Enum(CampaignType);
        CampaignVariants = f.Array(CampaignVariants) ?? [];
    }
}
