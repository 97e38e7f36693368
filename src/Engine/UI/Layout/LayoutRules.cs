using System.Numerics;

namespace SceneEngine;

/// <summary>What rows, boxes and grids ask of the rectangles in them, controls or not.</summary>
internal static class LayoutRules
{
    public static Control? ControlOf(RectNode rect)
    {
        foreach (var part in rect.Owner.Parts)
        {
            if (part is Control control)
                return control;
        }

        return null;
    }

    public static Vector2 Measure(RectNode rect, float available) => ControlOf(rect)?.Measure(available) ?? rect.Size;

    /// <summary>Lets a rectangle that hangs by its anchors take its size, and puts what is in it in order.</summary>
    public static void FitAndArrange(RectNode rect, float room)
    {
        var control = ControlOf(rect);
        control?.Fit(rect.StretchesX ? rect.Size.X : room);
        Arrange(rect, control);
    }

    /// <summary>Gives a rectangle its place in its parent's space and puts what is in it in order.</summary>
    public static void PlaceAndArrange(RectNode rect, Rect place)
    {
        rect.Place(place);
        Arrange(rect, ControlOf(rect));
    }

    private static void Arrange(RectNode rect, Control? control)
    {
        if (control != null)
        {
            control.Arrange();
            return;
        }

        ArrangeInside(rect);
    }

    /// <summary>Puts in order what hangs in a rectangle by its anchors.</summary>
    public static void ArrangeInside(RectNode rect)
    {
        float room = rect.Size.X - rect.Padding.X - rect.Padding.Z;
        foreach (var child in rect.ChildList)
        {
            if (child is RectNode inner && inner.TakesRoom)
                FitAndArrange(inner, room);
        }
    }
}
