using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>Everything that can be bought: offers on top, then a shelf for each kind of goods.</summary>
public sealed class ShopWindow : BaseWindow, ITopPanelHider, IDynamicScrollViewItemProviderEx
{
    private static readonly PerGame<bool> ResumesEvents = new(() => false);

    private static readonly (ShopCategoryType Category, LocKey Title)[] Shelves =
    [
        (ShopCategoryType.Consumables, LocKeys.offerOfTheDayTitle), (ShopCategoryType.Chests, LocKeys.chestsTitle),
        (ShopCategoryType.HardCurrency, LocKeys.goldTitle), (ShopCategoryType.SoftCurrency, LocKeys.silverTitle),
        (ShopCategoryType.PowerUps, LocKeys.baitsTitle),
    ];

    private readonly DynamicScrollViewEx dynamicScrollView;
    private readonly ShopHeaderView shopHeaderView;
    private readonly ShopSpecialOfferView specialOfferView;
    private readonly ShopVIPView vipView;
    private readonly ShopOffersRowView offersRowView;
    private readonly ListHeaderView headerRowView;
    private readonly ShopItemsRowView itemsRowView;
    private readonly ListEmptyView emptyRowView;
    private readonly ListHeaderWithTimerView timerRowView;

    /// <summary>By so much the list starts scrolled down on a screen without room to spare, as long as there are no offers.</summary>
    private float defaultResolutionYCorrection = 190;

    [NotCopied]
    private readonly List<IListViewModel> rows = new(15);

    [NotCopied]
    private readonly Dictionary<ShopCategoryType, List<ShopItemViewModel>> itemsMap = [];

    [NotCopied]
    private float listWidth;

    [NotCopied]
    private string shopTimerText = "";

    public event Action? OnItemsUpdated;

    /// <summary>Whoever was led here by something that the player did not ask for gets the next such thing when the shop closes.</summary>
    public static bool ResumeUserEventsProcessingOnClosure
    {
        get => ResumesEvents.Value;
        set => ResumesEvents.Value = value;
    }

    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => true;

    public int TotalCount => rows.Count;

    private static ProfileShop Shop => ClientProfile.S.Shop;

    public IListViewModel GetItemData(int index) => rows[index];

    public float GetItemHeight(int index) => rows[index] is ShopOffersRowViewModel offers ? offers.Height : GetItemPrefab(index).Rect.Size.Y;

    public ListBaseView GetItemPrefab(int index) => rows[index] switch
    {
        ShopHeaderViewModel => shopHeaderView,
        ShopOffersRowViewModel => offersRowView,
        ShopSpecialOfferViewModel => specialOfferView,
        ShopVIPViewModel => vipView,
        HeaderViewModel => headerRowView,
        HeaderWithTimerViewModel => timerRowView,
        EmptyViewModel => emptyRowView,
        _ => itemsRowView,
    };

    /// <summary>Brings a shelf into sight, and its goods show themselves.</summary>
    public void ScrollToView(ShopCategoryType category)
    {
        int count = itemsMap.GetValueOrDefault(category)?.Count ?? 0;
        int offset = count < 4 ? 0 : 1 - count / 3;
        dynamicScrollView.ScrollToView(rows.FindIndex(x => x.UserData is ShopCategoryType shelf && shelf == category) + offset, alwaysToTop: true);
        foreach (var view in SeenItems().Where(x => x.GetData()?.Category == category))
            view.Pulse();
    }

    public override void OnBackButtonPressed() => TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map);

    /// <summary>The rows stay ready for the first opening.</summary>
    protected override void OnMadeAhead()
    {
        dynamicScrollView.Init(this, updateItemsImmediately: false);
        UpdateItems(fullUpdate: true);
        rows.Clear();
        OnItemsUpdated?.Invoke();
    }

    protected override void OnAfterShow()
    {
        UpdateItems(fullUpdate: true);
        dynamicScrollView.Init(this, updateItemsImmediately: true);
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        if (WindowManager.S.DeltaScreenHeight < defaultResolutionYCorrection)
            dynamicScrollView.ContentAnchoredPosition -= defaultResolutionYCorrection;
        if (Args<WindowArgs>()?.ScrollToView is { } category)
            ScrollToView(category);
        BadgeController.AreNewShopOffersAvailable = false;
        TutorialHintType.AmuletBonusWindow.MakeCompleted();
    }

    protected override void OnUpdate(float dt)
    {
        if (listWidth != dynamicScrollView.Rect.Size.X)
            UpdateItems(fullUpdate: false);
    }

    protected override void OnBeforeHide()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnSecondsTick -= GameEvents_OnSecondsTick;
        }

        BadgeController.AreNewShopOffersAvailable = false;
        if (!ResumeUserEventsProcessingOnClosure)
            return;
        ResumeUserEventsProcessingOnClosure = false;
        UserEventsQueue.S?.ResumeProcessing();
    }

    protected override void OnAddedToCache() => dynamicScrollView.RequestUpdate(resetToTop: true);

    private static IEnumerable<SingleItemData> FindVipOffers() => GameManager.S.IsVIPModeActive()
        ? []
        : StaticData.S.ShopItems.Values.OfType<SingleItemData>().Where(x => x is { Category: ShopCategoryType.VIP, AvailableToPlayer: true });

    private void UpdateItems(bool fullUpdate)
    {
        UpdateShopTimer();
        if (fullUpdate)
            FindItems();
        listWidth = dynamicScrollView.Rect.Size.X;
        itemsRowView.FitColumns(listWidth);
        MakeRows();
        OnItemsUpdated?.Invoke();
    }

    /// <summary>What stands on the shelves now, in the order of the game data.</summary>
    private void FindItems()
    {
        itemsMap.Clear();
        long now = GameplayTime.UtcTicks;
        foreach (var entry in Shop.ShopItems.OrderBy(x => Array.FindIndex(StaticData.S.ShopItemSlots, slot => slot.DataId == x.SlotDataRef)))
        {
            if (Array.Find(StaticData.S.ShopItemSlots, x => x.DataId == entry.SlotDataRef) is { } slot
                && StaticData.S.ShopItems.GetValueOrDefault(entry.DataRef) is SingleItemData { AvailableToPlayer: true } item
                && Shop.IsActive(item, now))
                itemsMap.GetOrAddValue(slot.Category, () => []).Add(new ShopItemViewModel(item));
        }
    }

    private void MakeRows()
    {
        rows.Clear();
        IListViewModel[] offers =
        [
            .. FindVipOffers().Select(x => new ShopVIPViewModel(x)),
            .. BonusPacksConroller.FindActivePacks().Select(x => new ShopSpecialOfferViewModel(x)),
        ];
        if (offers.Length > 0)
            defaultResolutionYCorrection = 0;
        rows.Add(offers.Length > 0 ? new EmptyViewModel() : new ShopHeaderViewModel());
        rows.AddRange(ShopOffersRowViewModel.Arrange(offers, listWidth, x => x is ShopVIPViewModel ? vipView : specialOfferView));
        foreach (var (category, title) in Shelves)
        {
            if (itemsMap.GetValueOrDefault(category) is not { Count: > 0 } items)
                continue;
            string name = Localizer.Get(title);
            rows.Add(category == ShopCategoryType.Consumables
                ? new HeaderWithTimerViewModel { Title = name, UserData = category, GetTimerText = () => shopTimerText }
                : new HeaderViewModel { Title = name, UserData = category });
            rows.AddRange(items.Chunk(itemsRowView.ColumnsCount).Select(x => new ShopItemsRowViewModel(x)));
        }

        for (int i = 0; i < 3; i++)
            rows.Add(new EmptyViewModel());
    }

    private IEnumerable<ShopSingleItemView> SeenItems() => dynamicScrollView.VisibleItems.OfType<ShopItemsRowView>().SelectMany(x => x.Items);

    private void UpdateShopTimer()
    {
        long end = Shop.LastUpdateTimeUTC + StaticData.S.Settings.Shop.ShopUpdateMinutes * TimeSpan.TicksPerMinute;
        float seconds = (float)GameplayTime.SecondsUntil(end);
        shopTimerText = seconds > 0 ? Localizer.Get(LocKeys.shopTimerText, LocTag.Time.To(FormatUtils.FormatTimerDynamicShort(seconds))) : "";
    }

    private void GameEvents_OnSecondsTick()
    {
        foreach (var view in SeenItems())
            view.OnSecondsTick();
        foreach (var view in dynamicScrollView.VisibleItems)
        {
            if (view is ShopBannerView banner)
                banner.OnSecondsTick();
            else if (view is ShopOffersRowView offers)
                offers.OnSecondsTick();
        }

        UpdateShopTimer();
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Progress | ProfileUpdateFlags.ShopItems | ProfileUpdateFlags.Items)) != 0)
            UpdateItems(fullUpdate: true);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>The shelf that is shown first.</summary>
        public ShopCategoryType? ScrollToView { get; set; }
    }
}
