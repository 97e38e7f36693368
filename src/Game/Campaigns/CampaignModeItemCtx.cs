using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Campaigns;

/// <summary>What the banner of an adventure tells.</summary>
public sealed class CampaignModeItemCtx : ModeItemCtx
{
    /// <summary>None while the player has no adventure of this kind.</summary>
    public CampaignInfo? campaignInfo { get; init; }

    public Action<CampaignsListItem>? onClickCallback { get; init; }
}
