using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One campaign and how far it has come.</summary>
public sealed class SCampaignInfo
{
    public long CampaignRef { get; set; }

    public CampaignTypes CampaignType { get; set; }

    public long NextCampaignRotationTimeUtc { get; set; }

    public int CurrentCampaignGroupIndex { get; set; }

    public int CurrentCampaignIndex { get; set; }

    public SCampaignMission[]? Missions { get; set; }

    public static SCampaignInfo FromClientInfo(CampaignInfo x) => new()
    {
        CampaignRef = x.CampaignRef,
        CampaignType = x.CampaignType,
        NextCampaignRotationTimeUtc = x.NextCampaignRotationTimeUtc,
        CurrentCampaignGroupIndex = x.CurrentCampaignGroupIndex,
        CurrentCampaignIndex = x.CurrentCampaignIndex,
        Missions = [.. x.Missions.Select(SCampaignMission.FromClientInfo)],
    };

    public CampaignInfo ToClientInfo() => new()
    {
        CampaignRef = CampaignRef,
        CampaignType = CampaignType,
        NextCampaignRotationTimeUtc = NextCampaignRotationTimeUtc,
        CurrentCampaignGroupIndex = CurrentCampaignGroupIndex,
        CurrentCampaignIndex = CurrentCampaignIndex,
        Missions = [.. (Missions ?? []).Select(x => x.ToClientInfo())],
    };
}
