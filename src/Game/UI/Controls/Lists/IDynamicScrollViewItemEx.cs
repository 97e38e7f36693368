namespace OrvikClient.UI.Controls;

/// <summary>The view of a row.</summary>
public interface IDynamicScrollViewItemEx
{
    event DynamicScrollViewEx.ItemClickHandler? OnItemClick;

    /// <summary>The row it shows now.</summary>
    int ItemIndex { get; set; }

    /// <summary>It is drawn over the rows that are not.</summary>
    bool HighPriority { get; }

    void UpdateItem(IListViewModel viewModel);
}
