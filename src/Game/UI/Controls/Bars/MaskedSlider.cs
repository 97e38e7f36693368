/*
 * Shows a value by moving a strip sideways between its empty and its full position.
 */
namespace OrvikClient.UI.Controls;

/// <summary>A bar that fills by pushing a strip into sight.</summary>
public sealed class MaskedSlider : Component
{
    private readonly RectNode slider;
    private readonly float emptyPosition;
    private readonly float fullPosition = 100;
    private float value;

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            float wanted = MathEx.Clamp01(value);
            if (wanted == this.value)
                return;
            this.value = wanted;
            Place();
        }
    }

    /// <summary>
    /// The setter ignores an unchanged value, so the strip needs this first placing to stand right
    /// at 0.
    /// </summary>
    protected override void OnCreate() => Place();

    /// <summary>
    /// With positions 0 and 100, a value of 0.25 puts X at 25; Y is kept.
    /// </summary>
    private void Place() =>
        slider.AnchoredPosition = slider.AnchoredPosition with { X = float.Lerp(emptyPosition, fullPosition, value) };
}
