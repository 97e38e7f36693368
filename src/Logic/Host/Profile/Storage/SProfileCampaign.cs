/*
 * Turns the player's campaigns into their stored form and back, one entry at a time; a null array
 * gives the client an empty list.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The campaigns on offer.</summary>
public sealed class SProfileCampaign
{
    public SCampaignInfo[]? Campaigns { get; set; }

    public static SProfileCampaign? FromClientInfo(ProfileCampaign? x) => x == null ? null : new()
    {
        Campaigns = [.. x.Campaigns.Select(SCampaignInfo.FromClientInfo)],
    };

    public ProfileCampaign ToClientInfo() => new()
    {
        Campaigns = [.. (Campaigns ?? []).Select(x => x.ToClientInfo())],
    };
}
