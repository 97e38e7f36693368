namespace OrvikClient.UI.Core;

/// <summary>The blurred picture behind a window, as large as the whole screen.</summary>
public sealed class BlurredBGRoot : Component
{
    private readonly RawImage image;
    private readonly Color normalColor = Color.White;
    private readonly Color emptyColor = Color.White with { A = 0 };

    public void SetTexture(Texture? texture)
    {
        image.Texture = texture;
        image.Color = texture == null ? emptyColor : normalColor;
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
