using OrvikClient.Helpers;
using OrvikClient.UI.Core;

namespace OrvikClient.UI.Controls;

/// <summary>
/// A row of several items: each <see cref="ControlPlacement"/> below <c>itemsRoot</c> holds one, and the names of these places give the order.
/// </summary>
public abstract class ListItemsRowView<ViewModelT, ItemViewT, ItemViewModelT> : ListBaseView
    where ViewModelT : class, IRowViewModel<ItemViewModelT>
    where ItemViewT : Component, IListRowItemView<ItemViewModelT>
{
    private readonly SceneObject itemsRoot;

    private const float UsualWidth = 1080;

    private int usualColumns;
    private int columns;

    [NotCopied]
    private ItemViewT[] rowCollectionItems = [];

    [NotCopied]
    private ScrollView? scrollRect;

    public ItemViewT[] Items => rowCollectionItems;

    public override int ColumnsCount => columns > 0 ? columns : itemsRoot.Node.Children.Count;

    /// <summary>A broader list gets more places of the same kind instead of wider ones.</summary>
    public override void FitColumns(float width)
    {
        var places = itemsRoot.Node.Children;
        usualColumns = usualColumns > 0 ? usualColumns : places.Count;
        int wanted = Math.Max(usualColumns, (int)(usualColumns * width / UsualWidth));
        if (wanted == ColumnsCount)
            return;
        columns = wanted;
        while (places.Count < columns)
            places[0].Owner.Instantiate(itemsRoot.Node).Name = $"{places.Count}";
        for (int i = 0; i < places.Count; i++)
            places[i].Owner.SetActive(i < columns);
        itemsRoot.GetComponent<Grid>()!.Cols = columns;
        FindItems();
    }

    public override void UpdateItem(IListViewModel viewModel)
    {
        scrollRect ??= Node.GetComponentInParent<ScrollView>();
        if (scrollRect != null)
            FitColumns(scrollRect.Rect.Size.X);
        var items = Cast<ViewModelT>(viewModel).Items;
        for (int i = 0; i < rowCollectionItems.Length; i++)
        {
            var view = rowCollectionItems[i];
            bool isUsed = i < items.Count;
            view.OnItemClick = isUsed ? OnClick : null;
            view.Owner.SetActive(isUsed);
            if (isUsed)
                view.SetData(items[i]);
            view.ScrollRect = isUsed ? scrollRect : null;
        }
    }

    public void OnClick(IListRowItemView<ItemViewModelT> itemView) => DoItemClick(itemView);

    protected override void OnCreate() => FindItems();

    private void FindItems()
    {
        rowCollectionItems =
        [
            .. itemsRoot.GetComponentsInChildren<ControlPlacement>(includeInactive: true)
                .Select(x => x.GetExistingInstance<ItemViewT>()!)
                .OrderBy(x => x.Node.Parent!.SiblingIndex),
        ];
        if (rowCollectionItems.Length == 0)
            DebugEx.DefaultLog.LogError($"ControlPlacement requiered on children of {itemsRoot.FullPath}");
    }
}
