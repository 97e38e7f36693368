using OrvikClient.Helpers;
using OrvikClient.Platform;

namespace OrvikClient.Collection;

/// <summary>One value of a creature, and what it would gain. A value that has grown counts up.</summary>
public sealed class CreatureStats : Component
{
    private const float CountSeconds = 0.8f;

    private readonly Text lbCurrent;
    private readonly Image? IncreaseIndicator;
    private readonly Color addColor = new(0, 1, 0);

    /// <summary>Of a gain that something is missing for.</summary>
    private readonly Color notEnoughItemsColor = new(0, 1, 0);

    [NotCopied]
    private readonly EnvelopeF count = new(0);

    private bool isKnown;
    private int current;
    private string gain = "";

    /// <param name="current">What it is.</param>
    /// <param name="next">What it will be, or what it will gain in percent; 0 for no gain.</param>
    /// <param name="inAbsolutePercents">The gain is told in percent.</param>
    /// <param name="isNotEnoughItems">The gain can't be had yet.</param>
    public void SetCurrent(int current, int next, bool inAbsolutePercents, bool isNotEnoughItems)
    {
        var color = isNotEnoughItems ? notEnoughItemsColor : addColor;
        IncreaseIndicator?.Owner.SetActive(next != 0 && current < next);
        IncreaseIndicator?.Color = color;
        gain = inAbsolutePercents
            ? next == current || next == 0 ? "" : FormatUtils.Colored(color, $" (+{next}%)")
            : next - current < 1 ? "" : FormatUtils.Colored(color, $" (+{next - current})");
        if (isKnown && current > this.current)
            count.SetWithTime(current, CountSeconds);
        else
            count.Set(current);
        (this.current, isKnown) = (current, true);
        Write();
    }

    public void ShowPower(int current, int next, bool inAbsolutePercents, bool isNotEnoughItems, bool isShow) =>
        SetCurrent(current, isShow ? next : 0, inAbsolutePercents, isNotEnoughItems);

    /// <summary>The next value is another creature's.</summary>
    public void Forget() => isKnown = false;

    protected override void OnUpdate()
    {
        count.TimePass(Frame.Delta);
        if (count.IsFadingOrJustFinished())
            Write();
    }

    private void Write() => lbCurrent.Value = $"{FormatUtils.FormatCurrency(count.GetCeilInt())}{gain}";
}
