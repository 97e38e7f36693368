using OrvikClient.Data;

namespace OrvikClient.Shop;

/// <summary>One cell of the bag.</summary>
public sealed class InventoryItemViewModel
{
    /// <summary>None for an empty cell.</summary>
    public ResourceParameters? Data { get; set; }

    public long Count { get; set; }

    public bool IsSelected { get; set; }
}
