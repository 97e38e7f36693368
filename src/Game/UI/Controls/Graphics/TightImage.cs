namespace OrvikClient.UI.Controls;

/// <summary>A sprite stretched over the rectangle. Of one that was packed together with others only its own outline is drawn.</summary>
public sealed class TightImage : UIVectorGraphics, IStopsPointer
{
    private Sprite? m_Sprite;
    private Sprite? m_OverrideSprite;
    private bool m_PreserveAspect;

    /// <summary>The pointer goes through where the picture is less opaque; at 0 it goes through nowhere, above 1 everywhere.</summary>
    public float alphaHitTestMinimumThreshold { get; set; }

    public Sprite? sprite
    {
        get => m_Sprite;
        set => SetSprite(ref m_Sprite, value);
    }

    /// <summary>Shown instead of <see cref="sprite"/> while there is one.</summary>
    public Sprite? overrideSprite
    {
        get => activeSprite;
        set => SetSprite(ref m_OverrideSprite, value);
    }

    public Sprite? activeSprite => m_OverrideSprite ?? m_Sprite;

    public bool preserveAspect
    {
        get => m_PreserveAspect;
        set => Reshape(ref m_PreserveAspect, value);
    }

    public float eventAlphaThreshold
    {
        get => 1 - alphaHitTestMinimumThreshold;
        set => alphaHitTestMinimumThreshold = 1 - value;
    }

    public bool hasBorder => activeSprite != null && activeSprite.Border != default;

    /// <summary>Pixels of the sprite for each unit of the canvas.</summary>
    public float pixelsPerUnit => (activeSprite?.PixelsPerUnit ?? 100) / 100;

    /// <summary>Takes the size of the sprite.</summary>
    public void SetNativeSize()
    {
        if (activeSprite == null)
            return;
        Rect.AnchorMax = Rect.AnchorMin;
        Rect.Size = activeSprite.Rect.Size / pixelsPerUnit;
    }

    /// <summary>What the visible part of the sprite covers.</summary>
    public Rect GetDrawingDimensions(bool shouldPreserveAspect)
    {
        var r = Rect.LocalRect;
        if (activeSprite is not { } shown)
            return r;
        var size = shown.Rect.Size;
        if (shouldPreserveAspect && size != Vector2.Zero)
        {
            float ratio = size.X / size.Y;
            var kept = ratio > r.Width / r.Height ? new Vector2(r.Width, r.Width / ratio) : new Vector2(r.Height * ratio, r.Height);
            r = new Rect(r.Min + (r.Size - kept) * Rect.Pivot, kept);
        }

        return Trim(r, shown);
    }

    /// <summary>The pixel of the sprite at a point of a rectangle that shows it.</summary>
    public Vector2 MapCoordinate(Vector2 local, Rect rect) => activeSprite!.Rect.Size * local / rect.Size;

    public bool Stops(Vector2 place)
    {
        if (!Rect.LocalRect.Contains(place) || alphaHitTestMinimumThreshold > 1)
            return false;
        if (alphaHitTestMinimumThreshold <= 0 || activeSprite is not { } shown)
            return true;
        var pixel = shown.Rect.Min + Vector2.Clamp(MapCoordinate(place - Rect.LocalRect.Min, Rect.LocalRect), Vector2.Zero, shown.Rect.Size - Vector2.One);
        return AlphaAt(shown.Texture, pixel) >= alphaHitTestMinimumThreshold;
    }

    protected override Vector2 MeasureContent(float available) => activeSprite is { } shown ? shown.Rect.Size / pixelsPerUnit : Vector2.Zero;

    protected override void DoRenderVertices(FlatMesh mesh, Vector2 rb, Vector2 lt)
    {
        if (activeSprite is not { } shown)
        {
            AddQuad(mesh, lt, rb, Vector2.UnitY, Vector2.UnitX, Color);
            return;
        }

        var place = GetDrawingDimensions(m_PreserveAspect);
        if (shown.Outline is { } outline)
            AddOutline(mesh, outline, place, Trim(new Rect(-shown.Pivot * shown.Rect.Size, shown.Rect.Size), shown));
        else
            AddPicture(mesh, shown, place);
    }

    private static Rect Trim(Rect whole, Sprite shown)
    {
        var padding = shown.Padding / new Vector4(shown.Rect.Size, shown.Rect.Width, shown.Rect.Height);
        Vector2 low = new(padding.X, padding.Y), high = new(padding.Z, padding.W);
        return new Rect(whole.Min + whole.Size * low, whole.Size * (Vector2.One - low - high));
    }

    private void AddPicture(FlatMesh mesh, Sprite shown, Rect place)
    {
        var texture = new Vector2(shown.Texture.Width, shown.Texture.Height);
        Vector2 low = shown.Rect.Min / texture, high = shown.Rect.Max / texture;
        AddQuad(mesh, new Vector2(place.X, place.Max.Y), new Vector2(place.Max.X, place.Y), new Vector2(low.X, high.Y), new Vector2(high.X, low.Y), Color);
    }

    /// <param name="mesh">Gets the triangles.</param>
    /// <param name="outline">Lies about the sprite's pivot.</param>
    /// <param name="place">Where it goes.</param>
    /// <param name="own">What it covers about the pivot.</param>
    private void AddOutline(FlatMesh mesh, SpriteOutline outline, Rect place, Rect own)
    {
        if (place.Width <= 0 || place.Height <= 0)
            return;
        var scale = place.Size / own.Size;
        for (int i = 0; i < outline.Vertices.Length; i++)
            mesh.AddVertex(place.Center + (outline.Vertices[i] - own.Center) * scale, outline.TexturePlaces[i], Color);
        for (int i = 0; i < outline.Triangles.Length; i += 3)
            mesh.AddTriangle(outline.Triangles[i], outline.Triangles[i + 1], outline.Triangles[i + 2]);
    }

    /// <summary>A picture that only the graphics card has counts as opaque.</summary>
    private static float AlphaAt(Texture texture, Vector2 pixel)
    {
        if (!texture.HasPixels)
            return 1;
        int column = (int)pixel.X, row = texture.Height - 1 - (int)pixel.Y;
        return texture.Pixels[(row * texture.Width + column) * 4 + 3] / 255f;
    }

    private void SetSprite(ref Sprite? field, Sprite? value)
    {
        Change(ref field, value);
        MarkReshaped();
        texture = activeSprite?.Texture;
    }
}
