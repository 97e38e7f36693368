using OrvikClient.UI.Controls;

namespace OrvikClient.Shop;

/// <summary>One row of the bag.</summary>
public sealed class InventoryItemsRowViewModel : IRowViewModel<InventoryItemViewModel>
{
    /// <summary>One a column, empty ones included.</summary>
    public List<InventoryItemViewModel> Items { get; set; } = [];

    public object? UserData { get; set; }
}
