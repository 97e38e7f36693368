namespace OrvikClient.UI.Controls;

/// <summary>A round bar around a button: how long until it is ready, how many are left.</summary>
public sealed class RadialProgressBar : RimProgressBar
{
    private readonly float progressbarSpeed = 10;
    private readonly bool animatedInc = true;
    private readonly bool animatedDec = true;
    private readonly Color disabledColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>What is greyed out when the bar is, with everything in it.</summary>
    private readonly Control? renderers;

    [NotCopied]
    private (Image Renderer, Color Color)[] baseColors = [];

    protected override float Turn => -360;

    public void SetValue(float value, bool animated)
    {
        value = MathEx.Clamp01(value);
        if (animated && (value > BarPosition.Get() ? animatedInc : animatedDec))
            BarPosition.Set(value, progressbarSpeed);
        else
            BarPosition.Set(value);
        UpdateBar();
    }

    public void SetEnabled(bool v)
    {
        renderers?.Gray = v ? 0 : 1;
        foreach (var (renderer, color) in baseColors)
            renderer.Color = v ? color : disabledColor;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        baseColors = [.. (renderers?.Owner.GetComponentsInChildren<Image>(includeInactive: true) ?? []).Select(x => (x, x.Color))];
    }
}
