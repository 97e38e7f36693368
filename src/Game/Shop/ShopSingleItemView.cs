using System.Globalization;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>One thing for sale, with what it costs at its foot.</summary>
public sealed class ShopSingleItemView : ScrollableItem, IListRowItemView<ShopItemViewModel>
{
    private static readonly LogCat Log = new("UI");

    private readonly RectNode pRoot;
    private readonly SceneObject bgDefault;
    private readonly SceneObject bgBestPurchase;
    private readonly SceneObject bgBonusReward;
    private readonly SceneObject inactiveStateOverlay;
    private readonly SceneObject inactiveStateBackground;
    private readonly Text lbinactiveStatePurchased;
    private readonly Image icon;
    private readonly PulseColor iconPulseColor;
    private readonly SceneObject VIPIndicator;
    private readonly SceneObject bonusRewardBackground;
    private readonly Text lbBonusRewardTag;
    private readonly Text lbBonusRewardAmount;
    private readonly Control tag_left;
    private readonly Text lbTag;
    private readonly Text lbAmount;
    private readonly Text lbName;
    private readonly SceneObject pIngame;
    private readonly Image iconPrice;
    private readonly Text lbPrice;
    private readonly Text lbReal;
    private readonly Text lbFree;
    private readonly Text lbVideoAd;
    private readonly SceneObject pFreeTimer;
    private readonly Text lbFreeViewedTimer;
    private readonly BadgeView badge;
    private readonly Control pBack;
    private readonly string backActive = "";
    private readonly string backNoActive = "";
    private readonly string bestPurchaseTagSprite = "";
    private readonly string hitTagSprite = "";
    private readonly string bonusRewardsTagSprite = "";
    private readonly float pulseDuration = 1;
    private readonly float pulseScaleMax = 1.1f;
    private readonly float pulseDelay = 1;

    [NotCopied]
    private ShopItemViewModel? viewModel;

    public enum TagTypes
    {
        None = 0,
        BestPurchase = 1,
        Hit = 2,
        BonusRewards = 3,
    }

    [NotCopied]
    public Action<IListRowItemView<ShopItemViewModel>>? OnItemClick { get; set; }

    [NotCopied]
    public ScrollView? ScrollRect { get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    private static float FirstPurchaseMultiplier => StaticData.S.Settings.Shop.FirstHardCurrencyPurchaseRewardMultiplier;

    /// <summary>How much there is of it, and for the first gems how many come on top.</summary>
    public static string DescribeAmount(SingleItemData item)
    {
        int amount = item.Item.Amount;
        if (amount <= 1)
            return "";
        if (item.Category is not (ShopCategoryType.SoftCurrency or ShopCategoryType.HardCurrency))
            return $"x{amount}";
        return GetTag(item) == TagTypes.BonusRewards
            ? $"{amount}+{MathEx.RoundToInt(FirstPurchaseMultiplier * amount) - amount}"
            : FormatUtils.FormatCurrency(amount);
    }

    /// <summary>The first gems that a player buys are more than usual.</summary>
    public static TagTypes GetTag(SingleItemData item) => item.Category == ShopCategoryType.HardCurrency && !ClientProfile.S.Shop.WasHardCurrencyPurchased
        ? TagTypes.BonusRewards
        : item.Tag switch
        {
            ShopTagType.Hit => TagTypes.Hit,
            ShopTagType.BestPurchase => TagTypes.BestPurchase,
            _ => TagTypes.None,
        };

    public SingleItemData? GetData() => viewModel?.Data;

    public void SetData(ShopItemViewModel data)
    {
        viewModel = data;
        icon.Src = UIGlobals.S.GetStoreIcon(data.Data);
        lbName.Value = data.Data.LocName;
        lbAmount.Value = DescribeAmount(data.Data);
        pBack.Skin = backNoActive;
        pRoot.LocalScale = Vector3.One;
        UpdateState();
    }

    /// <summary>Only what changes by itself is looked at.</summary>
    public void OnSecondsTick()
    {
        if (Owner.ActiveSelf && GetData() is { } item && (item.Category == ShopCategoryType.Consumables || item.Price is { VideoAdv: true } or { IsDynamic: true } or { Type: PriceType.Real }))
            UpdateState();
    }

    /// <summary>Draws the player's eye to it.</summary>
    public void Pulse() => UIItemsAnimationManager.Pulse(pRoot.Owner, 1, pulseScaleMax, pulseDuration, pulseDelay);

    protected override void OnClick(PointerData data)
    {
        if (GetData() is not { } item)
        {
            Log.LogError("Error! Data is null");
            return;
        }

        bool isReal = item.Price?.Type == PriceType.Real, isUsedUp = ShopPurchase.IsUsedUp(item);
        if (isReal && lbReal.Value.Length == 0)
            return;
        // The store itself asks once more.
        if (isReal && item.Category == ShopCategoryType.HardCurrency && !isUsedUp)
            QuickPurchase(item);
        else
            WindowManager.S.PushWindowOnce<ShopItemWindow>(new ShopItemWindow.WindowArgs { Item = viewModel!, ForbidPurchase = isUsedUp });
    }

    protected override void OnPressed(PointerData data) => pBack.Skin = backActive;

    protected override void OnRelease(PointerData data) => pBack.Skin = backNoActive;

    protected override void OnMoveOut(PointerData data) => pBack.Skin = backNoActive;

    protected override void OnStartDrag(PointerData data) => pBack.Skin = backNoActive;

    private static void QuickPurchase(SingleItemData item)
    {
        if (!ShopPurchase.IsStoreReady(item))
            return;
        var status = Client.S.Profile.CheckItemPurchase(item.DataId, forVideoAdv: false);
        if (status == ItemPurchaseStatus.CanBuy)
            IAPController.S.InitiatePurchase(item, videoAdv: false);
        else
            ShopPurchase.RefuseAsync(item, status).RunInParrallel(configureAwait: true);
    }

    private void UpdateState()
    {
        var item = viewModel!.Data;
        bool isUsedUp = ShopPurchase.IsUsedUp(item);
        VIPIndicator.SetActive(item.RequiresVIPMode);
        inactiveStateOverlay.SetActive(isUsedUp);
        inactiveStateBackground.SetActive(isUsedUp);
        if (isUsedUp)
            lbinactiveStatePurchased.Value = Localizer.Get(item.RequiresZeroEnergy ? LocKeys.shopUsedItem : LocKeys.shopPurchasedItem);
        lbAmount.Owner.SetActive(!isUsedUp && item.Item.Amount > 1);
        ShowTag(GetTag(item), isUsedUp);
        ShowPrice(item, isUsedUp);
    }

    private void ShowTag(TagTypes tag, bool isUsedUp)
    {
        bool isSeen = !isUsedUp && tag != TagTypes.None, isBonus = isSeen && tag == TagTypes.BonusRewards;
        bgDefault.SetActive(tag is TagTypes.None or TagTypes.Hit);
        bgBestPurchase.SetActive(tag == TagTypes.BestPurchase);
        bgBonusReward.SetActive(tag == TagTypes.BonusRewards);
        tag_left.Owner.SetActive(isSeen);
        lbTag.Owner.SetActive(isSeen && !isBonus);
        lbBonusRewardTag.Owner.SetActive(isBonus);
        bonusRewardBackground.SetActive(isBonus);
        if (!isSeen)
            return;
        tag_left.Skin = tag switch
        {
            TagTypes.BestPurchase => bestPurchaseTagSprite,
            TagTypes.Hit => hitTagSprite,
            _ => bonusRewardsTagSprite,
        };
        (isBonus ? lbBonusRewardTag : lbTag).Value = Localizer.Get(tag switch
        {
            TagTypes.BestPurchase => LocKeys.shopTagBestPurchase,
            TagTypes.Hit => LocKeys.shopTagHit,
            _ => LocKeys.shopTagBonusRewards,
        });
        if (isBonus)
            lbBonusRewardAmount.Value = string.Create(CultureInfo.InvariantCulture, $"x{FirstPurchaseMultiplier}");
    }

    /// <summary>One thing at the foot of the card, and none below "bought".</summary>
    private void ShowPrice(SingleItemData item, bool isUsedUp)
    {
        var offer = ShopPurchase.GetOffer(item);
        float secondsLeft = 0;
        var video = offer == ShopPurchase.Offer.ForVideo
            ? GameManager.S.CanUseVideoAdv(item, processFreeItems: false, checkVideoAdAvailability: true, out secondsLeft)
            : GameManager.CanUseVideoCheckResult.Disabled;
        bool isWaiting = video == GameManager.CanUseVideoCheckResult.TimerNotReady, isReal = item.Price?.Type == PriceType.Real;
        bool isPriced = offer == ShopPurchase.Offer.Priced && !isUsedUp;
        bool isFree = !isUsedUp && offer == ShopPurchase.Offer.Free;
        iconPulseColor.Enabled = isFree;
        lbFree.Owner.SetActive(isFree);
        lbVideoAd.Owner.SetActive(!isUsedUp && offer == ShopPurchase.Offer.ForVideo && !isWaiting);
        pFreeTimer.SetActive(!isUsedUp && isWaiting);
        badge.UpdateView(isFree || (!isUsedUp && video == GameManager.CanUseVideoCheckResult.CanUse));
        pIngame.SetActive(isPriced && !isReal);
        lbReal.Owner.SetActive(isPriced && isReal);
        if (isWaiting)
            lbFreeViewedTimer.Value = FormatUtils.FormatTimerMMSS(secondsLeft);
        if (isReal)
            lbReal.Value = IAPController.S.GetRealProductPrice(item);
        else if (isPriced && ShopPurchase.GetCurrency(item) is { } currency)
            (iconPrice.Src, lbPrice.Value) = (GlobalSettings.S.LoadParameters(currency)?.defaultIcon, FormatUtils.FormatPrice(item.Price!.Amount));
    }
}
