using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The campaign of one type that runs for the player.</summary>
[BinSerializable("9bd4c085-2179-4467-9673-34faef68d38f")]
public class CampaignInfo
{
    public long CampaignRef { get; set; }

    public CampaignTypes CampaignType { get; set; }

    public long NextCampaignRotationTimeUtc { get; set; }

    /// <summary>The group of campaigns chosen by the player's level.</summary>
    public int CurrentCampaignGroupIndex { get; set; }

    public int CurrentCampaignIndex { get; set; }

    public CampaignMission[] Missions { get; set; } = [];
}
