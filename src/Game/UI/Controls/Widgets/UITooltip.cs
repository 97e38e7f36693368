namespace OrvikClient.UI.Controls;

/// <summary>A title with an explanation.</summary>
public sealed class UITooltip : Component
{
    private readonly Text? lbTooltipTitle;
    private readonly Text? lbTooltipInfo;

    public RectNode RectTr => Rect;

    public void SetTitle(string text) => Show(lbTooltipTitle, text);

    public void SetInfo(string text) => Show(lbTooltipInfo, text);

    private static void Show(Text? label, string text)
    {
        if (label != null)
            label.Value = text;
    }
}
