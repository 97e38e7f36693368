namespace OrvikClient.UI.Controls;

/// <summary>A heading between rows.</summary>
public sealed class HeaderViewModel : IListViewModel
{
    public string Title { get; set; } = "";

    public object? UserData { get; set; }
}
