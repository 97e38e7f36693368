using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>One thing for sale, what is in it, and the one way in which the player can have it.</summary>
public sealed class ShopItemWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Col content;
    private readonly Text lbHeader;
    private readonly Text lbDesc;
    private readonly Image icon;
    private readonly Text lbCount;
    private readonly Button btClose;
    private readonly UIBuyButtonPlace btBuy;
    private readonly ButtonPlace btBuyVIP;
    private readonly ButtonPlace btGet;
    private readonly ButtonPlace btVideo;
    private readonly SceneObject pRewards;
    private readonly SceneObject pVIPModeRequirement;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly int noBottomButtonsContentBottomPadding = 160;
    private readonly int bottomButtonsContentBottomPadding = 280;
    private readonly int maxVisibleRewardItemsAmount = 6;

    [NotCopied]
    private readonly OneAtATime action = new();

    /// <summary>The store may tell a price later.</summary>
    private bool allowRealPriceUpdate;

    public bool IsEventBlocked => true;

    private WindowArgs Given => NeededArgs<WindowArgs>();

    private SingleItemData Data => Given.Item.Data;

    private static bool IsVideoReady => AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob);

    public void OnBuyButtonClick() => action.RunAsync(() => ShopPurchase.IsStoreReady(Data) ? BuyAsync(videoAdv: false) : Task.CompletedTask).RunInParrallel(configureAwait: true);

    public void OnGetButtonClick() => action.RunAsync(() => BuyAsync(videoAdv: false)).RunInParrallel(configureAwait: true);

    public void OnVideoAdvButtonClick() => action.RunAsync(WatchAsync).RunInParrallel(configureAwait: true);

    public void OnBuyVIPButtonClick() => action.RunAsync(OfferVIPAsync).RunInParrallel(configureAwait: true);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (Args<WindowArgs>() == null)
        {
            ClosePopupWindow();
            return;
        }

        lbHeader.Value = Data.LocName;
        lbDesc.Value = Data.LocDescription;
        icon.Src = Given.IconOverride ?? UIGlobals.S.GetStoreIcon(Data);
        lbCount.Value = ShopSingleItemView.GetTag(Data) == ShopSingleItemView.TagTypes.BonusRewards ? ShopSingleItemView.DescribeAmount(Data)
            : Data.Item.Amount > 1 ? $"x{Data.Item.Amount}"
            : "";
        ShowContents();
        ShowActions();
        Owner.RecursiveUpdateLayout();
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= GameEvents_OnSecondsTick;
        base.OnBeforeHide();
    }

    /// <summary>What may be in a chest.</summary>
    private void ShowContents()
    {
        IRewardData[] rewards = Data.Item.Type == RewardType.Chest && StaticData.S.Chests.TryGetValue(Data.Item.DataRef, out var chest)
            ? [.. (chest.Rewards?.ItemsList ?? []).Where(x => x.Visible)]
            : [];
        if (rewards.Length > maxVisibleRewardItemsAmount)
        {
            Log.LogWarning($"There are too many visible items {rewards.Length} in the chest with ID={Data.Item.DataRef} rewards settings");
            rewards = rewards[..maxVisibleRewardItemsAmount];
        }

        pRewards.SetActive(rewards.Length > 0);
        UIGlobals.S.CreateRewards(itemsRoot, rewards, () => itemPrefab.Instantiate());
    }

    private void ShowActions()
    {
        var offer = ShopPurchase.GetOffer(Data);
        bool needsVIP = Data.RequiresVIPMode && !GameManager.S.IsVIPModeActive();
        bool isFree = !needsVIP && offer == ShopPurchase.Offer.Free, isAllowed = !needsVIP && !Given.ForbidPurchase, isPriced = isAllowed && offer == ShopPurchase.Offer.Priced;
        btClose.Owner.SetActive(!isFree);
        btGet.Owner.SetActive(isFree);
        btBuyVIP.Owner.SetActive(needsVIP);
        pVIPModeRequirement.SetActive(needsVIP);
        btVideo.Owner.SetActive(
            isAllowed && offer == ShopPurchase.Offer.ForVideo && IsVideoReady
            && GameManager.S.CanUseVideoAdv(Data, processFreeItems: false, checkVideoAdAvailability: false) == GameManager.CanUseVideoCheckResult.CanUse);
        btBuy.Owner.SetActive(isPriced);
        if (isPriced)
            ShopPurchase.ShowPrice(btBuy, Data);
        allowRealPriceUpdate = isPriced && Data.Price?.Type == PriceType.Real;
        FitBottom();
    }

    private void FitBottom()
    {
        bool hasButton = btGet.Owner.ActiveSelf || btBuy.Owner.ActiveSelf || btBuyVIP.Owner.ActiveSelf || btVideo.Owner.ActiveSelf;
        content.Rect.Padding = content.Rect.Padding with { W = hasButton ? bottomButtonsContentBottomPadding : noBottomButtonsContentBottomPadding };
    }

    private void GameEvents_OnSecondsTick()
    {
        if (!allowRealPriceUpdate)
            return;
        ShopPurchase.ShowPrice(btBuy, Data);
        FitBottom();
    }

    private async Task BuyAsync(bool videoAdv)
    {
        var status = Client.S.Profile.CheckItemPurchase(Data.DataId, videoAdv);
        if (status != ItemPurchaseStatus.CanBuy)
        {
            await ShopPurchase.RefuseAsync(Data, status, OnCloseClick);
            return;
        }

        var (item, given) = (Data, Given);
        if (given.PurchaseCallbackOveride is { } purchase)
        {
            OnCloseClick();
            purchase();
            return;
        }

        given.OnPurchased?.Invoke();
        ClosePopupWindow();
        IAPController.S.InitiatePurchase(item, videoAdv);
    }

    private async Task WatchAsync()
    {
        bool isReady = IsVideoReady;
        if (isReady && GameManager.S.CanUseVideoAdv(Data, processFreeItems: false, checkVideoAdAvailability: true) == GameManager.CanUseVideoCheckResult.CanUse)
        {
            if (await AdsManager.ShowVideoAdAsync(AdVideoType.RewardedUnlimited, AdSource.AdMob) == AdStatusTypes.SHOWN)
                await BuyAsync(videoAdv: true);
            else
                OnCloseClick();
            return;
        }

        await (isReady
            ? DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgViewedVideoAdsTitle, LocKeys.dlgViewedVideoAdsText, LocKeys.ui_btClose)
            : DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgNoVideoAdsTitle, LocKeys.dlgNoVideoAdsText, LocKeys.ui_btClose));
        OnCloseClick();
    }

    private async Task OfferVIPAsync()
    {
        OnCloseClick();
        await Frame.Next();
        VIPWindow.Open(VIPWindow.SourceTypes.VIPChest);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required ShopItemViewModel Item { get; init; }

        /// <summary>It is only shown.</summary>
        public bool ForbidPurchase { get; set; }

        public string? IconOverride { get; set; }

        /// <summary>Runs instead of the purchase.</summary>
        public Action? PurchaseCallbackOveride { get; set; }

        /// <summary>Runs before the purchase.</summary>
        public Action? OnPurchased { get; set; }
    }
}
