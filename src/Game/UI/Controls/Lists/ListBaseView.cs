namespace OrvikClient.UI.Controls;

/// <summary>
/// The base of all row views. Their templates hang from the upper edge, over the whole width: <c>at="top" h="120"</c>.
/// </summary>
public abstract class ListBaseView : Component, IDynamicScrollViewItemEx
{
    public event DynamicScrollViewEx.ItemClickHandler? OnItemClick;

    public virtual int ItemIndex { get; set; }

    public virtual bool HighPriority => false;

    /// <summary>How many items stand side by side; 0 for rows that hold none.</summary>
    public abstract int ColumnsCount { get; }

    /// <summary>To be called before rows are made, with the width of the list.</summary>
    public virtual void FitColumns(float width)
    {
    }

    public abstract void UpdateItem(IListViewModel viewModel);

    protected void DoItemClick(object? obj) => OnItemClick?.Invoke(this, obj);

    /// <exception cref="InvalidCastException">The provider gave a row of another kind.</exception>
    protected static T Cast<T>(IListViewModel viewModel)
        where T : class, IListViewModel =>
        viewModel as T ?? throw new InvalidCastException($"Cannot cast {viewModel.GetType().Name} to {typeof(T).Name}");
}
