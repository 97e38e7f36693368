using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <summary>A mission of an adventure: what it is about, what it brings, and what it costs to begin.</summary>
public abstract class CampaignMissionWindowBase : PopupWindow
{
    private readonly Text lbTitle;
    private readonly Text lbDesc;
    private readonly Text lbReward;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly UIBuyButton btContinuePrice;
    private readonly Button btContinueFree;
    private readonly Text btContinueFreeText;

    [NotCopied]
    private readonly OneAtATime starting = new();

    [NotCopied]
    private CampaignInfo? curCampaign;

    protected abstract string LocName { get; }

    protected abstract string LocDescription { get; }

    protected abstract RewardDataList? Rewards { get; }

    /// <summary>A mission without one can't be played.</summary>
    protected abstract ResPriceData? Price { get; }

    protected abstract string ContinueButtonText { get; }

    protected CampaignTypes curCampaingType => NeededArgs<CampaignWindowArgs>().CampaignType;

    /// <summary>Once the mission has begun, a press could only pay for it again.</summary>
    public void OnContinueClick() =>
        starting.RunAsync(LetContinue, async () => await CheckResourcesAsync() && await DoPlayAsync()).RunInParrallel(configureAwait: true);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        curCampaign = FindCampaign();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        InitData();
        (lbTitle.Value, lbDesc.Value, btContinueFreeText.Value) = (LocName, LocDescription, ContinueButtonText);
        ShowPrice(NeededArgs<CampaignWindowArgs>().CanPlay ? Price : null);
        LetContinue(true);
        PossibleRewards.Show(Rewards, itemsRoot, itemPrefab, lbReward);
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        base.OnBeforeHide();
    }

    /// <summary>The window has got another mission to show.</summary>
    protected abstract void InitData();

    /// <summary>True when the way to the mission has begun.</summary>
    protected abstract Task<bool> DoPlayAsync();

    /// <summary>Whoever can't pay is told what he lacks instead.</summary>
    protected async Task<bool> CheckResourcesAsync()
    {
        if (ClientProfile.S.GetResource(Price!.Type) >= Price.Amount)
            return true;
        var price = Price;
        OnCloseClick();
        await GameManager.S.ShowNeedResourcesDialogAsync(price.Type, price.Amount);
        return false;
    }

    private void LetContinue(bool v) => btContinuePrice.Interactable = btContinueFree.Interactable = v;

    private void ShowPrice(ResPriceData? price)
    {
        btContinuePrice.Owner.SetActive(price is { Amount: > 0 });
        btContinueFree.Owner.SetActive(price is { Amount: 0 });
        if (price != null)
            (btContinuePrice.Currency, btContinuePrice.ResourceType, btContinuePrice.Cost) = (PriceType.Resource, price.Type, price.Amount);
    }

    private CampaignInfo? FindCampaign() => Array.Find(ClientProfile.S.Campaign.Campaigns, x => x.CampaignType == curCampaingType);

    /// <summary>Another adventure has taken the place of this one.</summary>
    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & ProfileUpdateFlags.Campaign) != 0 && (FindCampaign() is not { } now || (curCampaign != null && now.CampaignRef != curCampaign.CampaignRef)))
            OnCloseClick();
    }

    public class CampaignWindowArgs : BaseWindowArgs
    {
        public CampaignTypes CampaignType { get; set; }

        /// <summary>It is the mission's turn.</summary>
        public bool CanPlay { get; set; }
    }
}
