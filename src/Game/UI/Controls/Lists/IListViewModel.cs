namespace OrvikClient.UI.Controls;

/// <summary>What one row of a list shows.</summary>
public interface IListViewModel
{
    /// <summary>Free for whoever fills the list.</summary>
    object? UserData { get; set; }
}
