using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>
/// A screen with a long list of creatures in rows: those that can grow come first, then the others that the player has, then those he has only
/// seen. Derived windows say which creatures there are and what a tap does. Coming back from a creature, the player finds it again.
/// </summary>
public abstract class CollectionWindowBase : BaseWindow, IDynamicScrollViewItemProviderEx, ITopPanelHider
{
    /// <summary>How much of the rows below the one that was tapped comes into view with it.</summary>
    private const float RoomBelow = 500;

    private const float StarsRoom = 50;

    private readonly DynamicScrollViewEx dynamicScrollView;
    private readonly CollectionHeaderRowView headerRowView;
    private readonly ListBaseView itemsRowView;
    private readonly ListEmptyView emptyRowView;

    [NotCopied]
    private float listWidth;

    public event Action? OnItemsUpdated;

    public enum SortMode
    {
        ByLevel = 0,
        ByRarity = 1,
    }

    [NotCopied]
    public SortMode CollectionSortMode { get; set; }

    public DynamicScrollViewEx DynamicScrollView => dynamicScrollView;

    public int TotalCount => Rows.Count;

    public virtual bool ShowTopPanel => true;

    public virtual bool ShowButtonsPanel => true;

    /// <summary>From top to bottom.</summary>
    [NotCopied]
    protected List<IListViewModel> Rows { get; } = new(15);

    /// <summary>All creatures, in their order.</summary>
    [NotCopied]
    protected CollectionCreatureViewModel[] RestItems { get; private set; } = [];

    /// <summary>The one that was tapped last.</summary>
    [NotCopied]
    protected CollectionCreatureViewModel? LastClickedCreature { get; private set; }

    public IListViewModel GetItemData(int index) => Rows[index];

    public ListBaseView GetItemPrefab(int index) => Rows[index] switch
    {
        HeaderViewModel => headerRowView,
        EmptyViewModel => emptyRowView,
        var row => GetCustomItemTemplate(row) ?? itemsRowView,
    };

    /// <summary>Those that nobody knows have no stars and no number.</summary>
    public float GetItemHeight(int index) => GetItemPrefab(index).Rect.Size.Y
        - (listWidth > 1080 && Rows[index] is CollectionItemsRowViewModel { Items: [{ CollectionState: CreatureCollectionState.Unknown }, ..] } ? StarsRoom : 0);

    public void ScrollToView(int itemIndex, bool toTop) => dynamicScrollView.ScrollToView(itemIndex, toTop);

    /// <param name="fullUpdate">Reads the creatures anew instead of only ordering them.</param>
    public void UpdateItems(bool fullUpdate)
    {
        if (fullUpdate)
        {
            DoFullUpdate();
            RestItems = GetItemsData();
        }

        RestItems = [.. ApplySorting(RestItems)];
        for (int i = 0; i < RestItems.Length; i++)
            RestItems[i].OrderIndex = i;
        Rows.Clear();
        listWidth = dynamicScrollView.Rect.Size.X;
        itemsRowView.FitColumns(listWidth);
        CreateRowsByOrder(RestItems);
        OnItemsUpdated?.Invoke();
    }

    /// <summary>Opens all there is to know and to do about a creature; nothing while something lies over the list.</summary>
    public virtual void ShowInfoWindow(CollectionCreatureViewModel collectionData)
    {
        if (collectionData.Data is { } species && WindowManager.S.IsTopWindow(this))
            WindowManager.S.PushWindowOnce<CreatureInfoWindow>(new CreatureInfoWindow.WindowArgs { Model = new PlayerCreatureInfoModel(species, isUpgradesEnabled: true) });
    }

    public override void OnBackButtonPressed() => TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map);

    protected override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (listWidth != dynamicScrollView.Rect.Size.X)
            UpdateItems(fullUpdate: false);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        DoOnAfterShow();
        dynamicScrollView.OnItemClick += DynamicScrollView_OnItemClick;
        dynamicScrollView.Init(this, updateItemsImmediately: true);
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        UpdateItems(fullUpdate: true);
        ScrollToLastClickedItem();
    }

    /// <summary>The rows stay ready for the first opening.</summary>
    protected void MakeList()
    {
        dynamicScrollView.Init(this, updateItemsImmediately: true);
        UpdateItems(fullUpdate: true);
        ClearList();
    }

    protected override void OnBeforeHide()
    {
        ClearList();
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        dynamicScrollView.OnItemClick -= DynamicScrollView_OnItemClick;
        base.OnBeforeHide();
    }

    protected override void OnAddedToCache()
    {
        dynamicScrollView.RequestUpdate(resetToTop: true);
        OnItemsUpdated = null;
        LastClickedCreature = null;
        base.OnAddedToCache();
    }

    protected virtual void DoOnAfterShow()
    {
    }

    /// <summary>For rows that the base does not know.</summary>
    protected abstract ListBaseView? GetCustomItemTemplate(IListViewModel item);

    /// <summary>The creatures are about to be read anew.</summary>
    protected abstract void DoFullUpdate();

    /// <summary>Whether a tap opens the window about the creature.</summary>
    protected abstract bool CanShowInfoWindow(CollectionCreatureViewModel collectionData);

    /// <summary>A tap that opens nothing.</summary>
    protected abstract void DoOnItemClick(CollectionItemView itemView);

    protected abstract CollectionCreatureViewModel[] GetItemsData();

    protected virtual void CreateRowsByOrder(CollectionCreatureViewModel[] items)
    {
        MakeRows(items);
        Rows.Add(new EmptyViewModel());
    }

    protected virtual IEnumerable<CollectionCreatureViewModel> ApplySorting(IEnumerable<CollectionCreatureViewModel> items) =>
        items.Select(x => (Item: x, Group: GroupOf(x)))
            .OrderBy(x => x.Group)
            .ThenByDescending(x => CollectionSortMode == SortMode.ByRarity ? (int?)x.Item.Data?.Rarity : 0)
            .ThenByDescending(x => x.Group == SortGroup.Unknown ? 0 : x.Item.BattlePower)
            .ThenByDescending(x => x.Group == SortGroup.Unknown ? 0 : x.Item.Level)
            .ThenBy(x => x.Item.Data?.DataId)
            .Select(x => x.Item);

    protected void MakeRows(IEnumerable<CollectionCreatureViewModel> items) =>
        Rows.AddRange(items.Chunk(itemsRowView.ColumnsCount).Select(x => new CollectionItemsRowViewModel { Items = [.. x] }));

    /// <summary>There are enough of it for another level, whatever that costs.</summary>
    protected static bool CanUpgradeCreature(CollectionCreatureViewModel model) =>
        model is { Info: { } info, Data: { } species }
        && info.Count >= info.CalcNextLevelCount(StaticData.S, species)
        && Client.S.Profile.CheckCreatureUpgrade(info.DataRef, out _, out _) != CreatureUpgradeStatus.AlreadyMaxLevel;

    private void ClearList()
    {
        Rows.Clear();
        OnItemsUpdated?.Invoke();
    }

    private static SortGroup GroupOf(CollectionCreatureViewModel item) => item.CollectionState switch
    {
        CreatureCollectionState.Collected => CanUpgradeCreature(item) ? SortGroup.CanGrow : SortGroup.Collected,
        CreatureCollectionState.NotCollected => SortGroup.Seen,
        _ => SortGroup.Unknown,
    };

    private void DynamicScrollView_OnItemClick(IDynamicScrollViewItemEx row, object? args)
    {
        if (args is not CollectionItemView { CollectionData: { } tapped } cell || tapped.CollectionState == CreatureCollectionState.Unknown)
            return;
        LastClickedCreature = tapped;
        if (CanShowInfoWindow(tapped))
            ShowInfoWindow(tapped);
        else
            DoOnItemClick(cell);
    }

    /// <summary>Team mates stand at the very top.</summary>
    private void ScrollToLastClickedItem()
    {
        if (LastClickedCreature is not { } tapped)
            return;
        int place = tapped.Info is { } info && !tapped.IsTeamMate ? Array.FindIndex(RestItems, x => x.Info?.DataRef == info.DataRef) : -1;
        dynamicScrollView.ScrollToView(place < 0 ? 0 : Math.Min(place / itemsRowView.ColumnsCount + 2, TotalCount - 1), alwaysToTop: false, RoomBelow);
        LastClickedCreature = null;
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Collection | ProfileUpdateFlags.Progress)) != 0)
            UpdateItems(fullUpdate: true);
    }

    private enum SortGroup
    {
        CanGrow,
        Collected,
        Seen,
        Unknown,
    }
}
