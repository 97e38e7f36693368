namespace OrvikClient.Helpers;

/// <summary>Scales an object evenly from one size to another, once or over and over.</summary>
public sealed class ScaleIt : Component
{
    private readonly float baseScale = 1;
    private readonly float targetScale = 2;
    private readonly float time = 1;
    private readonly bool updateWhilePaused;
    private readonly bool cyclic;
    private bool initialEnabled = true;

    [NotCopied]
    private bool isEnabled;

    [NotCopied]
    private float k;

    /// <summary>A run that does not begin again is over.</summary>
    public event Action<ScaleIt>? OnEnd;

    /// <summary>Switching it on or off begins at the first size again.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            initialEnabled = value;
            if (isEnabled == value)
                return;
            isEnabled = value;
            k = 0;
            ApplyScale();
        }
    }

    protected override void OnStart()
    {
        IsEnabled = initialEnabled;
        ApplyScale();
    }

    protected override void OnUpdate()
    {
        if (!isEnabled)
            return;
        float step = time > 0 ? (updateWhilePaused ? Frame.UnscaledDelta : Frame.Delta) / time : 1;
        k = cyclic ? MathEx.Frac(k + step) : MathEx.Clamp01(k + step);
        ApplyScale();
        if (cyclic || k < 1)
            return;
        isEnabled = false;
        OnEnd?.Invoke(this);
    }

    private void ApplyScale() => Node.SetLocalScale(MathEx.Lerp(baseScale, targetScale, MathEx.Clamp01(k)));
}
