namespace OrvikClient.UI.Core;

/// <summary>A picture with an effect colour over its own one.</summary>
public sealed class ImageEx : Image
{
    private Color fxColor = Color.White;

    protected override Color Tint => Color * fxColor;

    public void ChangeFXColor(Color value) => Show(ref fxColor, value);
}
