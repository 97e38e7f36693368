namespace OrvikClient.UI.Controls;

/// <summary>Lets the repeated picture on its object move along with what a list shows.</summary>
public sealed class ScrollableTexture : Component
{
    private readonly ScrollView scrollRect;

    /// <summary>Of one copy of the picture.</summary>
    private readonly Vector2 textureSize = new(256);

    [NotCopied]
    private RawImage image;

    public void UpdatePosition()
    {
        if (scrollRect.Content is { } content)
            image.Part = new Rect(content.AnchoredPosition * new Vector2(1, -1) / textureSize, Rect.Size / textureSize);
    }

    protected override void OnCreate() => image = GetComponent<RawImage>()!;

    protected override void OnLateUpdate() => UpdatePosition();
}
