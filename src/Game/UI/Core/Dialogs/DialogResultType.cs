namespace OrvikClient.UI.Core;

/// <summary>How the player answered a dialog.</summary>
public enum DialogResultType
{
    /// <summary>By the back key, or not at all.</summary>
    Cancelled = 0,
    FirstButton = 1,
    SecondButton = 2,
}
