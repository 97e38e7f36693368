using OrvikClient.Helpers;

namespace OrvikClient.UI.Controls;

/// <summary>A round bar with a marker that runs along its rim and is gone when it is full.</summary>
public abstract class RimProgressBar : Component
{
    protected readonly Gauge fillProgress;
    protected readonly Node? marker;

    protected EnvelopeF BarPosition { get; } = new(0);

    /// <summary>Degrees that the marker turns on the way from empty to full.</summary>
    protected abstract float Turn { get; }

    protected override void OnCreate() => UpdateBar();

    protected override void OnLateUpdate()
    {
        if (!BarPosition.IsFading())
            return;
        BarPosition.TimePass(Frame.Delta);
        UpdateBar();
    }

    protected void UpdateBar()
    {
        float fill = BarPosition.Get();
        fillProgress.Value = fill;
        if (marker == null)
            return;
        marker.Owner.SetActive(fill < 1);
        if (fill < 1)
            marker.SetRotationZ(90 + Turn * fill);
    }
}
