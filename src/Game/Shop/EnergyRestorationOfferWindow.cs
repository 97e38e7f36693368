using System.Globalization;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>New energy for a film, or a pack with energy to buy.</summary>
public sealed class EnergyRestorationOfferWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbCount;
    private readonly SceneObject pVideo;
    private readonly SceneObject pOr;
    private readonly SceneObject pOffer;
    private readonly Text lbOfferTitle;
    private readonly Text lbOfferEnergy;
    private readonly RectNode OfferItems;
    private readonly UIBuyButtonPlace btBuyOffer;

    [NotCopied]
    private readonly OneAtATime action = new();

    [NotCopied]
    private BonusPackData? energyOfferData;

    public bool IsEventBlocked => true;

    private static bool IsVideoReady => AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob);

    public void OnVideoAdvButtonClick() => action.RunAsync(WatchAsync).RunInParrallel(configureAwait: true);

    public void OnBuyButtonClick() => action.RunAsync(BuyAsync).RunInParrallel(configureAwait: true);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        lbCount.Value = StaticData.S.Resources.TryGetValue(ResourceType.StoneEnergy, out var energy) ? $"x{energy.MaxAmount}" : "";
        energyOfferData = StaticData.S.RemoteGameData.BonusPacks.Find(x => x is { AvailableToPlayer: true, Category: ShopCategoryType.EnergyRestorationOffer });
        pOffer.SetActive(energyOfferData != null);
        if (energyOfferData is { } pack)
            ShowItems(pack);
        OnLanguageChanged();
        UpdateState();
        Client.S.GameEvents.OnSecondsTick += UpdateState;
    }

    protected override void OnLanguageChanged() => lbOfferTitle.Value = energyOfferData?.GetTitle(App.GameManager.S.Language) ?? "";

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= UpdateState;
        base.OnBeforeHide();
    }

    /// <summary>The energy as a number, and what comes with it on tiles.</summary>
    private void ShowItems(BonusPackData pack)
    {
        lbOfferEnergy.Value = (pack.Items.FirstOrDefault(x => x.Type == RewardType.StoneEnergy)?.Amount ?? 0).ToString(CultureInfo.InvariantCulture);
        var others = Array.FindAll(pack.Items, x => x.Type != RewardType.StoneEnergy);
        var tiles = OfferItems.Owner.GetComponentsInChildren<InventorySingleItemView>(includeInactive: true);
        if (others.Length > tiles.Count)
            Log.LogError($"Energy restoration offer id={pack.DataId} has too many items ({pack.Items.Length})!");
        for (int i = 0; i < tiles.Count; i++)
        {
            tiles[i].Owner.SetActive(i < others.Length);
            if (i >= others.Length)
                continue;
            var looks = GlobalSettings.S.LoadParameters(others[i].Type);
            tiles[i].InitSingle(looks?.defaultIcon, others[i].Amount, useXSymbol: false);
            if (looks != null)
                tiles[i].SetupDialog(looks.LocName, looks.LocDesc);
        }
    }

    private void UpdateState()
    {
        bool isVideoOffered = IsVideoReady && Client.S.Profile.IsEnergyRestoreVideoAvailable();
        pVideo.SetActive(isVideoOffered);
        pOr.SetActive(isVideoOffered);
        if (energyOfferData != null)
            ShopPurchase.ShowPrice(btBuyOffer, energyOfferData);
    }

    private async Task WatchAsync()
    {
        var restore = Args<WindowArgs>()?.OnViewedVideoAd;
        if (!IsVideoReady)
        {
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgNoVideoAdsTitle, LocKeys.dlgNoVideoAdsText, LocKeys.ui_btClose);
            OnCloseClick();
            return;
        }

        bool wasSeen = await AdsManager.ShowVideoAdAsync(AdVideoType.RewardedUnlimited, AdSource.AdMob) == AdStatusTypes.SHOWN;
        OnCloseClick();
        if (wasSeen)
            restore?.Invoke();
    }

    private async Task BuyAsync()
    {
        if (energyOfferData is not { } pack || !ShopPurchase.IsStoreReady(pack))
            return;
        var status = Client.S.Profile.CheckItemPurchase(pack.DataId, forVideoAdv: false);
        if (status != ItemPurchaseStatus.CanBuy)
        {
            await ShopPurchase.RefuseAsync(pack, status, OnCloseClick);
            return;
        }

        ClosePopupWindow();
        IAPController.S.InitiatePurchase(pack, videoAdv: false);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>Brings the energy, after the film.</summary>
        public Action? OnViewedVideoAd { get; set; }
    }
}
