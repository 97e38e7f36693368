/*
 * Takes an adventure and a callback from the banner's context and hands itself to that callback
 * when pressed; without a callback, as on a locked banner, a press does nothing.
 */
using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Campaigns;

/// <summary>The banner of an adventure.</summary>
public sealed class CampaignsListItem : ModeListItem
{
    [NotCopied]
    private Action<CampaignsListItem>? onClickCallback;

    [NotCopied]
    public CampaignInfo? Campaign { get; private set; }

    public override void Init(IBannerInfoContext ctx)
    {
        base.Init(ctx);
        // Any other kind of context throws here, after the base has already used it.
        var campaign = (CampaignModeItemCtx)ctx;
        (Campaign, onClickCallback) = (campaign.campaignInfo, campaign.onClickCallback);
    }

    protected override void OnClick(PointerData data) => onClickCallback?.Invoke(this);
}
