using OrvikClient.Platform;

namespace OrvikClient.UI.Controls;

/// <summary>The red mark on a button that has something new; it is gone while there is nothing, and so its template is inactive.</summary>
public sealed class BadgeView : Component
{
    private const int Most = 99;

    private readonly Text? lbCounter;

    public void UpdateView(int counter)
    {
        lbCounter?.Value = FormatUtils.FormatPrice(Math.Min(counter, Most));
        Owner.SetActive(counter > 0);
    }

    public void UpdateView(bool v) => UpdateView(v ? 1 : 0);

    public void SetCounterColor(Color color) => lbCounter?.Color = color;
}
