namespace OrvikClient.UI.Controls;

/// <summary>A bar that follows its value: fast at first, then ever slower, but never slower than <c>minAnimSpeed</c>.</summary>
public abstract class TrailingProgressBar : Component
{
    private readonly DoubleProgressBar doubleProgressBar;

    /// <summary>Smaller changes don't count.</summary>
    private readonly float minDelta = 0.001f;

    /// <summary>How long it would take at the speed it begins with.</summary>
    private readonly float animSpeedCoef = 0.4f;

    private readonly float minAnimSpeed = 0.08f;

    /// <summary>0 until the bar was initialised.</summary>
    protected float Maximum { get; private set; }

    protected override void OnUpdate()
    {
        if (Maximum == 0)
            return;
        float way = doubleProgressBar.ValueMax - doubleProgressBar.ValueMin;
        float step = MathF.Max(MathF.Abs(way) / animSpeedCoef, minAnimSpeed) * Frame.Delta;
        if (way > minDelta)
        {
            doubleProgressBar.SetIncreaseColor();
            doubleProgressBar.ValueMin = MathF.Min(doubleProgressBar.ValueMin + step, doubleProgressBar.ValueMax);
        }
        else if (way < minDelta)
        {
            doubleProgressBar.SetDecreaseColor();
            doubleProgressBar.ValueMin = MathF.Max(doubleProgressBar.ValueMin - step, doubleProgressBar.ValueMax);
        }
    }

    protected void Begin(float current, float maximum)
    {
        Maximum = maximum;
        doubleProgressBar.InitValues(maximum == 0 ? 0 : current / maximum);
    }

    /// <summary>False when the change is too small to be shown.</summary>
    protected bool Follow(float current)
    {
        if (Maximum == 0 || MathF.Abs(current / Maximum - doubleProgressBar.ValueMax) < minDelta)
            return false;
        doubleProgressBar.ValueMax = current / Maximum;
        return true;
    }
}
