namespace OrvikClient.MapUI;

/// <content>Labels come softly, and leave the horizon and the player's resources free.</content>
public sealed partial class MapItemHint
{
    private const float FadeInSeconds = 0.4f;

    /// <summary>A label fainter than this is not there for a click.</summary>
    private const float Readable = 0.3f;

    /// <summary>
    /// Units from the upper edge of the screen to that of the label: nothing is seen at the first, where the name of the world ends, all at the second.
    /// </summary>
    private readonly RangeF fadingHeight = new(175, 215);

    /// <summary>The same for names at the sides, where the map's icons are.</summary>
    private readonly RangeF fadingSide = new(110, 160);

    /// <summary>Units from the side of the screen to the thing: the other labels fade when it has left.</summary>
    private readonly RangeF leaving = new(-60, 0);

    /// <summary>Metres within which the name of a place fades.</summary>
    private readonly RangeF fadingDistance = new(130, 200);

    private bool isOnlyName;
    private float shownSeconds;

    /// <summary>The name of a place, where that is all there is to show.</summary>
    public string? Name => isOnlyName && pTextRight.ActiveSelf ? lbTextRight.Value : null;

    /// <summary>A nearer place has the same name.</summary>
    public bool IsRepeated { get; internal set; }

    private static float WayThrough(RangeF range, float value) => Math.Clamp((value - range.min) / range.Length, 0, 1);

    private void UpdateAlpha(Vector2 place)
    {
        shownSeconds = Math.Min(shownSeconds + Frame.Delta, FadeInSeconds);
        var screen = ((RectNode)Node.Parent!).Size / 2;
        float alpha = shownSeconds / FadeInSeconds * WayThrough(fadingHeight, screen.Y - place.Y - content.Rect.Size.Y);
        float side = screen.X - Math.Abs(place.X);
        if (isOnlyName)
            alpha *= WayThrough(fadingSide, side - content.Rect.Size.X / 2) * (1 - WayThrough(fadingDistance, MathF.Sqrt(Distance)));
        else
            alpha *= WayThrough(leaving, side);

        content.Alpha = IsRepeated ? 0 : alpha;
    }
}
