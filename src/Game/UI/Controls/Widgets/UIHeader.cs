namespace OrvikClient.UI.Controls;

/// <summary>The heading of a window, plain or festive, in any colour.</summary>
public sealed class UIHeader : Component
{
    private readonly UIHeaderView viewSimple;
    private readonly UIHeaderView viewLuxury;
    private readonly Text lbName;

    [NotCopied]
    private bool isSet;

    public enum HeaderViewType
    {
        Simple = 0,
        Luxury = 1,
    }

    /// <param name="headerViewType">The look.</param>
    /// <param name="withElements">Whether it has its ornaments at the sides.</param>
    public void SetView(HeaderViewType headerViewType, bool withElements)
    {
        isSet = true;
        bool isLuxury = headerViewType == HeaderViewType.Luxury;
        viewSimple.Owner.SetActive(!isLuxury);
        viewLuxury.Owner.SetActive(isLuxury);
        (isLuxury ? viewLuxury : viewSimple).ShowElements(withElements);
    }

    public void SetBgColor(Color color)
    {
        viewSimple.SetColor(color);
        viewLuxury.SetColor(color);
    }

    public void SetTextColor(Color color) => lbName.Color = color;

    public void SetText(string text) => lbName.Value = text;

    public void SetTextAndColor(string text, Color color)
    {
        SetText(text);
        SetTextColor(color);
    }

    protected override void OnCreate()
    {
        if (!isSet)
            SetView(HeaderViewType.Simple, false);
    }
}
