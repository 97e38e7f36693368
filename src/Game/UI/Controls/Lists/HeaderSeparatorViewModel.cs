namespace OrvikClient.UI.Controls;

/// <summary>A heading that parts two halves of a list.</summary>
public sealed class HeaderSeparatorViewModel : IListViewModel
{
    public string Title { get; set; } = "";

    public object? UserData { get; set; }
}
