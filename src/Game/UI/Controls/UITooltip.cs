namespace OrvikClient.UI.Controls;

/// <summary>A title with an explanation.</summary>
public sealed class UITooltip : Component
{
    public void SetTitle(string title)
    {
    }

    public void SetInfo(string info)
    {
    }
}
