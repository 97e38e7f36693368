namespace OrvikClient.UI.Controls;

/// <summary>A heading with the time that is left.</summary>
public sealed class HeaderWithTimerViewModel : IListViewModel
{
    public string Title { get; set; } = "";

    /// <summary>Asked in each frame that the heading is seen.</summary>
    public Func<string> GetTimerText { get; set; } = () => "";

    public object? UserData { get; set; }
}
