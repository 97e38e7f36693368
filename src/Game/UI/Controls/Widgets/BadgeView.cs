using OrvikClient.Platform;

namespace OrvikClient.UI.Controls;

/// <summary>The red mark on a button that has something new; it is gone while there is nothing.</summary>
public sealed class BadgeView : Component
{
    private const int Most = 99;

    private readonly Text? lbCounter;
    private int? shown;

    public void UpdateView(int counter)
    {
        shown = counter;
        lbCounter?.Value = FormatUtils.FormatPrice(Math.Min(counter, Most));
        Owner.SetActive(counter > 0);
    }

    public void UpdateView(bool v) => UpdateView(v ? 1 : 0);

    public void SetCounterColor(Color color) => lbCounter?.Color = color;

    /// <summary>Runs inside the first call that shows it, and then must not take it away again.</summary>
    protected override void OnCreate() => UpdateView(shown ?? 0);
}
