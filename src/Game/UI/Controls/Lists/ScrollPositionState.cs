namespace OrvikClient.UI.Controls;

/// <summary>Where the rows of a list stood, to find them again when it has been filled anew.</summary>
public sealed record ScrollPositionState(ScrollPositionState.AnchorData[] Anchors)
{
    /// <param name="WorldY">The row's upper edge.</param>
    /// <param name="Data">Whatever tells the row from others.</param>
    public sealed record AnchorData(float WorldY, object? Data);
}
