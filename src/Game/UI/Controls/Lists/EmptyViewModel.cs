namespace OrvikClient.UI.Controls;

/// <summary>A gap between rows.</summary>
public sealed class EmptyViewModel : IListViewModel
{
    public object? UserData { get; set; }
}
