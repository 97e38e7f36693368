namespace OrvikClient.Platform;

/// <summary>Hangs interface elements by names instead of numbers.</summary>
public static class CustomUIExtensions
{
    public static void SetAnchor(this RectNode rect, AnchorPresets allign, Vector2 offset) => rect.SetAnchor(allign, offset.X, offset.Y);

    public static void SetAnchor(this RectNode rect, AnchorPresets allign, float offsetX = 0, float offsetY = 0)
    {
        rect.AnchoredPosition = new Vector2(offsetX, offsetY);
        if (allign <= AnchorPresets.BottomRight)
            rect.SetAnchors(Point((int)allign), Point((int)allign));
        else if (Band(allign) is var (min, max))
            rect.SetAnchors(min, max);
    }

    public static void SetPivot(this RectNode rect, PivotPresets preset)
    {
        if (preset is >= PivotPresets.TopLeft and <= PivotPresets.BottomRight)
            rect.Pivot = Point((int)preset);
    }

    /// <summary>The nine points are numbered row by row from the top.</summary>
    private static Vector2 Point(int preset) => new(preset % 3 / 2f, 1 - preset / 3 / 2f);

    private static (Vector2 Min, Vector2 Max)? Band(AnchorPresets preset) => preset switch
    {
        AnchorPresets.VertStretchLeft => (Vector2.Zero, Vector2.UnitY),
        AnchorPresets.VertStretchRight => (Vector2.UnitX, Vector2.One),
        AnchorPresets.VertStretchCenter => (new Vector2(0.5f, 0), new Vector2(0.5f, 1)),
        AnchorPresets.HorStretchTop => (Vector2.UnitY, Vector2.One),
        AnchorPresets.HorStretchMiddle => (new Vector2(0, 0.5f), new Vector2(1, 0.5f)),
        AnchorPresets.HorStretchBottom => (Vector2.Zero, Vector2.UnitX),
        AnchorPresets.StretchAll => (Vector2.Zero, Vector2.One),
        _ => null,
    };
}
