using System.Globalization;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>Offers to be a VIP, or says for how long the player is one.</summary>
public sealed class VIPWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly UIHeader header;
    private readonly Text lbGoldReward;
    private readonly Text lbBonus;
    private readonly Text lbTimer;
    private readonly UIBuyButtonPlace btBuy;
    private readonly SceneObject pSale;

    /// <summary>What has led here.</summary>
    public enum SourceTypes
    {
        None = 0,
        ShopOffer = 1,
        VIPChest = 2,
        News = 3,
        DailyReward = 4,
        VIPBanner = 5,
    }

    public bool IsEventBlocked => true;

    private SingleItemData Data => NeededArgs<WindowArgs>().Data!;

    /// <summary>The way to be a VIP; none when there is nothing like that.</summary>
    public static SingleItemData? FindOffer()
    {
        // Asked each second, so it creates nothing.
        foreach (var item in StaticData.S.ShopItems.Values)
        {
            if (item is SingleItemData { Category: ShopCategoryType.VIP, AvailableToPlayer: true } offer)
                return offer;
        }

        return null;
    }

    /// <param name="source">What has led here.</param>
    /// <param name="data">The offer; found when it is not given.</param>
    public static void Open(SourceTypes source, SingleItemData? data = null)
    {
        // Somebody who has just bought it is a VIP, and will know in a moment.
        if (!Client.S.GameEventQueue.NextEventTypeIs<ItemPurchasedEvent>() && (data ?? FindOffer()) is { } offer)
            WindowManager.S.PushWindowOnce<VIPWindow>(new WindowArgs { Data = offer, Source = source });
    }

    /// <summary>The gems of each day, and for how many days.</summary>
    public static string DescribeGold(SingleItemData data) =>
        string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.VIPWindowDescriptionGold), DailyGold, CountDays(data));

    /// <summary>How long the player is still a VIP.</summary>
    public static string DescribeTimeLeft()
    {
        long now = GameplayTime.UtcTicks;
        float seconds = ClientProfile.S.Items.FindVip(now) is { } vip ? (float)TimeSpan.FromTicks(vip.EndActionTimeUTC - now).TotalSeconds : 0;
        return string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.VIPWindowTimer), FormatUtils.FormatTimerDynamicShort(seconds));
    }

    public void OnBuyClick()
    {
        if (GameManager.S.IsVIPModeActive())
            Log.LogError("VIP mode is already active!");
        else
            ShopPurchase.BuyAndClose(this, Data);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (Args<WindowArgs>() is not { Data: { } data } args)
        {
            ClosePopupWindow();
            return;
        }

        header.SetView(UIHeader.HeaderViewType.Simple, true);
        header.SetText(data.LocName);
        lbGoldReward.Value = DescribeGold(data);
        lbBonus.Value = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.VIPWindowDescriptionBonus), DailyGold * CountDays(data));
        ShowState();
        Client.S.GameEvents.OnSecondsTick += ShowState;
        if (args.Source != SourceTypes.None)
            AnalyticsController.TrackEvent(MetricaKeys.vipWindowOpen, new AnalyticsParam("source", args.Source));
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= ShowState;
        base.OnBeforeHide();
    }

    private static int DailyGold => StaticData.S.Settings.VIPModeDailyGoldRewardAmount;

    private static int CountDays(SingleItemData data) =>
        data.Item.Type.TryToResourceType(out var resource) && resource.TryToConsumableData(out var item) ? (int)(item.ActiveTimeSec / 86400f) : 0;

    private void ShowState()
    {
        bool isActive = GameManager.S.IsVIPModeActive();
        lbTimer.Owner.SetActive(isActive);
        pSale.SetActive(!isActive);
        btBuy.Owner.SetActive(!isActive);
        if (isActive)
            lbTimer.Value = DescribeTimeLeft();
        else
            ShopPurchase.ShowPrice(btBuy, Data);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public SingleItemData? Data { get; set; }

        public SourceTypes Source { get; set; }
    }
}
