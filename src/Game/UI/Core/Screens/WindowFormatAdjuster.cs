namespace OrvikClient.UI.Core;

/// <summary>Marks a window that has to be laid out for a frame before it is seen.</summary>
public sealed class WindowFormatAdjuster : Component
{
    public void DoFormatAdjust()
    {
    }
}
