namespace OrvikClient.UI.Controls;

/// <summary>Tells a list what its rows are; as a rule the window itself.</summary>
public interface IDynamicScrollViewItemProviderEx
{
    /// <summary>The rows are others now, or show something else.</summary>
    event Action? OnItemsUpdated;

    int TotalCount { get; }

    IListViewModel GetItemData(int index);

    ListBaseView GetItemPrefab(int index);

    float GetItemHeight(int index);
}
