namespace OrvikClient.UI.Core;

/// <summary>The blurred picture behind a window, as large as the whole screen.</summary>
public sealed class BlurredBGRoot : Component
{
    private const float FadeSeconds = 0.2f;

    private readonly RawImage image;
    private readonly Color normalColor = Color.White;
    private readonly Color emptyColor = Color.White with { A = 0 };

    /// <summary>What is behind can still be seen.</summary>
    [NotCopied]
    public bool IsComing { get; private set; }

    public void SetTexture(Texture? texture)
    {
        image.Texture = texture;
        image.Color = texture == null ? emptyColor : normalColor;
    }

    /// <summary>It comes over what it shows, and covers it at the end.</summary>
    public void FadeIn(Action covered)
    {
        var plane = GetComponent<Control>()!;
        (plane.Alpha, IsComing) = (0, true);
        Tween.Run(this, FadeSeconds, t => plane.Alpha = t).Unscaled().Then(() =>
        {
            IsComing = false;
            covered();
        });
    }

    /// <summary>It stays behind when its window goes, lets everything through, and is gone soon.</summary>
    public void FadeAway()
    {
        Node.SetParent(Node.Parent!.Parent, keepWorld: true);
        Tween.Kill(this);
        foreach (var part in Owner.GetComponentsInChildren<Control>(includeInactive: true))
            part.TakesHits = false;
        var plane = GetComponent<Control>()!;
        float alpha = plane.Alpha;
        Tween.Run(this, FadeSeconds, t => plane.Alpha = alpha * (1 - t)).Unscaled().Then(Owner.Destroy);
    }

    /// <summary>Does nothing while it is already changing.</summary>
    public void ChangeAlpha(float from, float to, float seconds)
    {
        if (Tween.IsRunning(image))
            return;
        image.Color = image.Color with { A = from };
        Tween.Run(image, seconds, t => image.Color = image.Color with { A = from + (to - from) * t });
    }
}
