using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Bag;

/// <summary>What the player carries, one group at a time. The items themselves know what a click on them does.</summary>
public sealed class InventoryWindow : PopupWindow, IDynamicScrollViewItemProviderEx
{
    private const float HintDelay = 0.25f;

    private readonly Text lbCurrentGroup;
    private readonly RectNode content;
    private readonly DynamicScrollViewEx dynamicScrollView;
    private readonly InventoryItemsRowView itemsRowView;
    private readonly ListEmptyView emptyRowView;

    /// <summary>So many rows are there at least, with or without items.</summary>
    private readonly int minRowCount = 5;

    private readonly UIButtonTab tabMagicalItems;
    private readonly UIButtonTab tabConsumables;
    private readonly UIButtonTab tabStones;
    private readonly UIButtonTab tabEquipment;
    private readonly UIButtonTab tabPets;

    [NotCopied]
    private readonly List<IListViewModel> rows = new(8);

    [NotCopied]
    private float listWidth;

    /// <summary>That a banner takes from the list.</summary>
    private float bannerHeight;

    private ResourceTypeGroups currentGroupType;

    public event Action? OnItemsUpdated;

    public ResourceTypeGroups CurrentGroupType
    {
        get => currentGroupType;
        set
        {
            currentGroupType = value;
            lbCurrentGroup.Value = $"@Inventory/ResourceTypeGroups/{value}";
            foreach (var (group, tab) in Tabs)
                tab.Highlight(group == value);
            UpdateItems();
        }
    }

    /// <summary>The player is to choose an egg, and sees nothing else.</summary>
    public bool IsOpenFromIncubator => Args<WindowArgs>() is { IsOpenFromIncubation: true };

    public int TotalCount => rows.Count;

    private IEnumerable<(ResourceTypeGroups Group, UIButtonTab Tab)> Tabs =>
    [
        (ResourceTypeGroups.Consumables, tabConsumables), (ResourceTypeGroups.MagicalItems, tabMagicalItems), (ResourceTypeGroups.Stones, tabStones),
        (ResourceTypeGroups.Equipment, tabEquipment), (ResourceTypeGroups.Pets, tabPets),
    ];

    public IListViewModel GetItemData(int index) => rows[index];

    public ListBaseView GetItemPrefab(int index) => rows[index] is EmptyViewModel ? emptyRowView : itemsRowView;

    public float GetItemHeight(int index) => GetItemPrefab(index).Rect.Size.Y;

    public void OnMagicalItemsTabClick() => SwitchTo(ResourceTypeGroups.MagicalItems);

    public void OnConsumbalesTabClick() => SwitchTo(ResourceTypeGroups.Consumables);

    public void OnStonesTabClick() => SwitchTo(ResourceTypeGroups.Stones);

    public void OnEquipmentTabClick() => SwitchTo(ResourceTypeGroups.Equipment);

    public void OnPetsTabClick() => SwitchTo(ResourceTypeGroups.Pets);

    /// <summary>Pets are chosen elsewhere; only their eggs are carried.</summary>
    public void UpdateItems()
    {
        listWidth = dynamicScrollView.Rect.Size.X;
        itemsRowView.FitColumns(listWidth);
        var items = StaticData.S.Resources.Keys
            .Select(x => (Data: GlobalSettings.S.LoadParameters(x), Count: ClientProfile.S.GetResource(x)))
            .Where(x => x.Data is { Data: { LogicalType: not ResourceLogicalType.Pet } data } && data.Group == currentGroupType && IsListed(x.Data.inventoryMode, x.Count))
            .OrderBy(x => x.Data!.SortPriority)
            .Select(x => new InventoryItemViewModel { Data = x.Data, Count = x.Count });
        rows.Clear();
        rows.AddRange(MakeRows([.. items], itemsRowView.ColumnsCount));
        rows.Add(new EmptyViewModel());
        OnItemsUpdated?.Invoke();
    }

    /// <summary>The rows stay ready for the first opening.</summary>
    protected override void OnMadeAhead()
    {
        dynamicScrollView.Init(this, updateItemsImmediately: false);
        CurrentGroupType = ResourceTypeGroups.Consumables;
        rows.Clear();
        OnItemsUpdated?.Invoke();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        dynamicScrollView.Init(this, updateItemsImmediately: false);
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        foreach (var (group, tab) in Tabs)
        {
            if (IsOpenFromIncubator && group != ResourceTypeGroups.Pets)
                tab.Disable();
            else
                tab.Enable();
        }

        LeaveRoom(AdMobController.ShowBannerBelowWindow() / WindowManager.S.UICanvasScaler.Scale);
        CurrentGroupType = Args<WindowArgs>()?.ResourceType ?? ResourceTypeGroups.Consumables;
        AnalyticsController.TrackEvent(MetricaKeys.inventoryWindowOpen);
        if (IsOpenFromIncubator && NeededArgs<WindowArgs>().IsFirstTimeIncubation)
            ShowEggHintAsync().RunInParrallel(configureAwait: true);
    }

    protected override void OnUpdate(float dt)
    {
        if (listWidth != dynamicScrollView.Rect.Size.X)
            UpdateItems();
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        AdMobController.S?.HideBannerAd();
        base.OnBeforeHide();
    }

    protected override void OnAddedToCache()
    {
        dynamicScrollView.RequestUpdate(resetToTop: true);
        base.OnAddedToCache();
    }

    private static bool IsListed(InventoryDisplayMode mode, long count) =>
        mode == InventoryDisplayMode.Always || (mode == InventoryDisplayMode.OnlyIfNotZero && count > 0);

    /// <summary>What is left of the last row, and of the least number of rows, are empty cells.</summary>
    private IEnumerable<InventoryItemsRowViewModel> MakeRows(InventoryItemViewModel[] items, int columns)
    {
        int count = Math.Max(minRowCount, (items.Length + columns - 1) / columns);
        return Enumerable.Range(0, count).Select(row => new InventoryItemsRowViewModel
        {
            Items = [.. Enumerable.Range(row * columns, columns).Select(i => items.ElementAtOrDefault(i) ?? new InventoryItemViewModel())],
        });
    }

    private void LeaveRoom(float height)
    {
        content.LowerLeftOffset += new Vector2(0, height - bannerHeight);
        bannerHeight = height;
    }

    private void SwitchTo(ResourceTypeGroups group)
    {
        CurrentGroupType = group;
        dynamicScrollView.RequestUpdate(resetToTop: true);
        AnalyticsController.TrackEvent(MetricaKeys.inventorySectionChange, new AnalyticsParam("Mode", group));
    }

    /// <summary>Not before the window is open: that ends all hints.</summary>
    private async Task ShowEggHintAsync()
    {
        await Frame.Delay(HintDelay);
        if (WindowManager.S.IsTopWindow(this) && dynamicScrollView.VisibleItems.OrderBy(x => x.ItemIndex).OfType<InventoryItemsRowView>().FirstOrDefault() is { } first)
            TutorialOverlay.S.ShowHintFor(
                first.Items[0], Localizer.Get(LocKeys.petIncubatorInventoryHint), TutorialOverlay.HintSide.Top,
                default, TutorialHintType2.IncubatorInventoryHint, showMentor: true, completeOnShow: true);
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Progress | ProfileUpdateFlags.Base)) != 0)
            UpdateItems();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>To choose an egg for the nest.</summary>
        public static WindowArgs ForIncubator => new()
        {
            ResourceType = ResourceTypeGroups.Pets,
            IsOpenFromIncubation = true,
            IsFirstTimeIncubation = Client.S.Profile.IsFirstTimeIncubation(),
        };

        /// <summary>What it begins with.</summary>
        public ResourceTypeGroups ResourceType { get; set; }

        /// <summary>The player is to choose an egg.</summary>
        public bool IsOpenFromIncubation { get; set; }

        /// <summary>He has never done so.</summary>
        public bool IsFirstTimeIncubation { get; set; }
    }
}
