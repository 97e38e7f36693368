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

    [NotCopied]
    private ItemViewT[] rowCollectionItems = [];

    [NotCopied]
    private ScrollView? scrollRect;

    public ItemViewT[] Items => rowCollectionItems;

    public override int ColumnsCount => itemsRoot.Node.Children.Count;

    public override void UpdateItem(IListViewModel viewModel)
    {
        scrollRect ??= Node.GetComponentInParent<ScrollView>();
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

    protected override void OnCreate()
    {
        rowCollectionItems =
        [
            .. itemsRoot.GetComponentsInChildren<ControlPlacement>()
                .Select(x => x.GetExistingInstance<ItemViewT>()!)
                .OrderBy(x => x.Node.Parent!.Owner.Name, StringComparer.Ordinal),
        ];
        if (rowCollectionItems.Length == 0)
            DebugEx.DefaultLog.LogError($"ControlPlacement requiered on children of {itemsRoot.FullPath}");
    }
}
