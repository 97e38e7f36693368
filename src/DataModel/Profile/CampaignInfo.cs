using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("9bd4c085-2179-4467-9673-34faef68d38f")]
public class CampaignInfo
{
    public long CampaignRef { get; set; }

    public CampaignTypes CampaignType { get; set; }

    public long NextCampaignRotationTimeUtc { get; set; }

    public int CurrentCampaignGroupIndex { get; set; }

    public int CurrentCampaignIndex { get; set; }

    public CampaignMission[] Missions { get; set; } = [];
}
