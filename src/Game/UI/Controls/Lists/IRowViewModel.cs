namespace OrvikClient.UI.Controls;

/// <summary>A row of several things side by side.</summary>
public interface IRowViewModel<ItemViewModelT> : IListViewModel
{
    /// <summary>From left to right.</summary>
    List<ItemViewModelT> Items { get; }
}
