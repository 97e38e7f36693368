/*
 * Shows the throwing power on a round bar, jumping to each value without a fade.
 */
namespace OrvikClient.UI.Controls;

/// <summary>How hard the player is about to throw.</summary>
public sealed class PowerMeterProgressBar : RimProgressBar
{
    private readonly Control? markerView;

    public float Value => BarPosition.Get();

    /// <summary>For the owner.</summary>
    public float MaxValue { get; set; } = 1;

    /// <summary>
    /// One full turn: at 0.25 the marker stands at 90 + 360 * 0.25 = 180 degrees.
    /// </summary>
    protected override float Turn => 360;

    public void SetValue(float v)
    {
        // Set without a speed, so the bar is redrawn here.
        BarPosition.Set(MathEx.Clamp01(v));
        UpdateBar();
    }

    public void SetActive(bool v)
    {
        fillProgress.Owner.SetActive(v);
        marker?.Owner.SetActive(v);
    }

    public void SetColor(Color c)
    {
        fillProgress.Color = c;
        markerView?.Color = c;
    }
}
