namespace OrvikClient.UI.Core;

/// <summary>What became of the back key.</summary>
public enum UiProcessState
{
    /// <summary>It goes on to the next one.</summary>
    None = 0,
    Handled = 1,
}
