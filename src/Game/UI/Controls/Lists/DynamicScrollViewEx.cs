using OrvikClient.Helpers;

namespace OrvikClient.UI.Controls;

/// <summary>
/// A list that goes down, of rows of any kind and height. Only those near the screen have a view; when one leaves, its view is used for the
/// next of its kind. What there is to show an <see cref="IDynamicScrollViewItemProviderEx"/> tells.
/// </summary>
public sealed class DynamicScrollViewEx : Component
{
    private const float SCROLL_DELTA = 0.1f;
    private const float SmallestStep = 0.01f;

    /// <summary>Inactive; keeps the views that are not in use.</summary>
    private readonly SceneObject poolRoot;

    /// <summary>Rows so far above and below the visible part have a view as well.</summary>
    private readonly float viewportExtensionHeight;

    [NotCopied]
    private readonly List<ItemInfo> itemViews = new(16);

    [NotCopied]
    private readonly List<int> inRange = new(16);

    [NotCopied]
    private ScrollView scrollRect;

    [NotCopied]
    private RectNode contentRect;

    private float prevAnchoredPosition;
    private float prevHeight;

    [NotCopied]
    private bool isInited;

    /// <summary>How far each row's upper edge lies below the content's.</summary>
    [NotCopied]
    private float[] itemPositions = [];

    [NotCopied]
    private IDynamicScrollViewItemProviderEx? itemProvider;

    public delegate void ItemClickHandler(IDynamicScrollViewItemEx item, object? args);

    public event ItemClickHandler? OnItemClick;

    [NotCopied]
    public MultiObjectPool Pool { get; set; }

    public ScrollView ScrollRect => scrollRect;

    public IEnumerable<IDynamicScrollViewItemEx> VisibleItems => itemViews.Select(x => x.Item);

    public float ContentAnchoredPosition
    {
        get => -contentRect.AnchoredPosition.Y;
        set => contentRect.AnchoredPosition = contentRect.AnchoredPosition with { Y = -value };
    }

    public bool IsContentScrolledToBottom => contentRect.GetWorldRect().Min.Y - Rect.GetWorldRect().Min.Y >= -SCROLL_DELTA;

    public bool IsContentScrolledToTop => contentRect.GetWorldRect().Max.Y - Rect.GetWorldRect().Max.Y <= SCROLL_DELTA;

    /// <summary>To be called whenever the window is shown.</summary>
    public void Init(IDynamicScrollViewItemProviderEx itemProvider, bool updateItemsImmediately)
    {
        Init();
        this.itemProvider?.OnItemsUpdated -= UpdateItems;
        this.itemProvider = itemProvider;
        itemProvider.OnItemsUpdated += UpdateItems;
        if (updateItemsImmediately)
            UpdateItems();
    }

    /// <summary>Shows what has come into sight; rows that are there keep what they show.</summary>
    public void RequestUpdate(bool resetToTop)
    {
        if (resetToTop)
        {
            Init();
            scrollRect.Speed = default;
            contentRect.AnchoredPosition = default;
            prevAnchoredPosition = 0;
        }

        Redraw();
    }

    /// <param name="itemIndex">Below 0 for none.</param>
    /// <param name="alwaysToTop">Also when the row can be seen already.</param>
    /// <param name="offset">Room above the row that comes into sight with it.</param>
    public void ScrollToView(int itemIndex, bool alwaysToTop = false, float offset = 0)
    {
        if (itemIndex < 0)
            return;
        var bounds = GetItemWorldBounds(itemIndex);
        scrollRect.ScrollToView(bounds with { Height = bounds.Height + offset }, alwaysToTop);
        Redraw();
    }

    public Rect GetItemWorldBounds(int itemIndex)
    {
        var content = contentRect.GetWorldRect();
        float scale = content.Width / contentRect.Size.X, height = itemProvider!.GetItemHeight(itemIndex) * scale;
        return content with { Y = content.Max.Y - TopOf(itemIndex) * scale - height, Height = height };
    }

    public float GetContentYAnchoredPosition() => scrollRect?.Content?.AnchoredPosition.Y ?? 0;

    /// <param name="getData">Gives what <see cref="TryRestoreContentPosition"/> will know the row by.</param>
    public ScrollPositionState SaveContentPositions(Func<IDynamicScrollViewItemEx, object?> getData) =>
        new([.. itemViews.Select(x => new ScrollPositionState.AnchorData(x.Rect.GetWorldRect().Max.Y, getData(x.Item)))]);

    /// <summary>Scrolls until the first row that was seen then is about where it was; none when there is none of them left.</summary>
    public ScrollPositionState.AnchorData? TryRestoreContentPosition(ScrollPositionState state, Func<object?, IListViewModel, bool> compareData)
    {
        for (int i = 0; i < itemProvider!.TotalCount; i++)
        {
            var viewModel = itemProvider.GetItemData(i);
            if (Array.Find(state.Anchors, x => compareData(x.Data, viewModel)) is not { } anchor)
                continue;
            float localY = Node.ToLocalPoint(new Vector3(0, anchor.WorldY, 0)).Y;
            contentRect.AnchoredPosition = contentRect.AnchoredPosition with { Y = TopOf(i) + localY - Rect.Size.Y / 2 };
            scrollRect.VerticalNormalizedPosition = MathEx.Clamp01(scrollRect.VerticalNormalizedPosition);
            return anchor;
        }

        return null;
    }

    protected override void OnCreate() => Init();

    protected override void OnLateUpdate()
    {
        float place = ContentAnchoredPosition, height = Rect.Size.Y;
        if (itemProvider == null || (MathF.Abs(prevAnchoredPosition - place) < SmallestStep && prevHeight == height))
            return;
        Redraw();
        (prevAnchoredPosition, prevHeight) = (place, height);
    }

    private void Init()
    {
        if (isInited)
            return;
        scrollRect = GetComponent<ScrollView>()!;
        contentRect = scrollRect.Content ?? (RectNode)Node.Find("content")!;
        Pool = new MultiObjectPool(poolRoot);
        isInited = true;
    }

    private float TopOf(int itemIndex)
    {
        float sum = 0;
        for (int i = 0; i < itemIndex; i++)
            sum += itemProvider!.GetItemHeight(i);
        return sum;
    }

    private void UpdateItems()
    {
        foreach (var view in itemViews)
            Remove(view);
        itemViews.Clear();
        itemPositions = new float[itemProvider!.TotalCount];
        float sum = 0;
        for (int i = 0; i < itemPositions.Length; i++)
        {
            itemPositions[i] = sum;
            sum += itemProvider.GetItemHeight(i);
        }

        contentRect.Size = contentRect.Size with { Y = sum };
        Redraw();
    }

    private void Redraw()
    {
        if (itemProvider == null)
            return;
        FindInRange();
        for (int i = itemViews.Count - 1; i >= 0; i--)
        {
            if (inRange.Remove(itemViews[i].Item.ItemIndex))
                continue;
            Remove(itemViews[i]);
            itemViews.RemoveAt(i);
        }

        foreach (int index in inRange)
            Add(index);
    }

    /// <summary>Rows that only touch the edge count too.</summary>
    private void FindInRange()
    {
        inRange.Clear();
        var view = Rect.LocalRect;
        float start = contentRect.LocalPosition.Y, highest = view.Max.Y + viewportExtensionHeight, lowest = view.Min.Y - viewportExtensionHeight;
        for (int i = 0; i < itemPositions.Length; i++)
        {
            float top = start - itemPositions[i];
            if (top < lowest)
                break;
            if (top - itemProvider!.GetItemHeight(i) <= highest)
                inRange.Add(i);
        }
    }

    private void Add(int index)
    {
        var view = Pool.LockObj(itemProvider!.GetItemPrefab(index))!;
        var rect = view.Rect;
        itemViews.Add(new ItemInfo(rect, view));
        view.OnItemClick += RaiseItemClick;
        rect.SetParent(contentRect, keepWorld: false);
        view.Owner.SetActive(true);
        view.Owner.Name = $"{view.GetType().Name}_{index}";
        view.ItemIndex = index;
        view.UpdateItem(itemProvider.GetItemData(index));
        rect.SiblingIndex = view.HighPriority ? int.MaxValue : 0;
        rect.AnchoredPosition = new Vector2(0, -itemPositions[index]);
        if (rect.AnchorMin.X <= 0 && rect.AnchorMax.X >= 1 && rect.SizeOffset.X != 0)
            rect.SizeOffset = rect.SizeOffset with { X = 0 };
    }

    private void Remove(ItemInfo view)
    {
        view.Item.OnItemClick -= RaiseItemClick;
        view.Rect.Owner.SetActive(false);
        Pool.UnlockObj(view.Rect.Owner);
    }

    private void RaiseItemClick(IDynamicScrollViewItemEx item, object? args) => OnItemClick?.Invoke(item, args);

    private readonly record struct ItemInfo(RectNode Rect, IDynamicScrollViewItemEx Item);
}
