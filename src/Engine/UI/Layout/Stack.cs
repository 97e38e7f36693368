using System.Numerics;

namespace SceneEngine;

/// <summary>Elements one after the other. Those that grow share the room that the others leave.</summary>
public abstract class Stack : Control
{
    private float gap;
    private Along main;
    private Cross cross = SceneEngine.Cross.Center;

    /// <summary>The distance between two elements.</summary>
    public float Gap
    {
        get => gap;
        set => Change(ref gap, value);
    }

    public Along Main
    {
        get => main;
        set => Change(ref main, value);
    }

    public Cross Cross
    {
        get => cross;
        set => Change(ref cross, value);
    }

    /// <summary>On a broad screen they stand the other way: side by side instead of one below the other, or the other way round.</summary>
    public bool Turns { get; set; }

    /// <summary>0 along x, 1 along y.</summary>
    private protected abstract int OwnAxis { get; }

    private int Axis => Turns && Owner.GetCanvas() is { IsBroad: true } ? 1 - OwnAxis : OwnAxis;

    /// <summary>False for what stands elsewhere; <see cref="Control.Arranged"/> then gives it its place.</summary>
    private protected virtual bool IsInLine(RectNode child) => child.TakesRoom;

    protected override Vector2 MeasureContent(float available)
    {
        var line = Sum(available);
        float growing = 0;
        if (Axis == 0 && line.Grow > 0)
        {
            if (float.IsInfinity(available))
                available = WidthAtWill(line);

            // Their height depends on the width they will get, not on the whole row's.
            foreach (var child in Rect.ChildList)
            {
                if (Of(child, out var rect) is { Grow: > 0 } control && IsInLine(rect!))
                    growing = MathF.Max(growing, control.Measure(Share(available, line, control)).Y);
            }

            return new Vector2(available, MathF.Max(line.Across, growing));
        }

        return Axis == 0 ? new Vector2(line.Length, line.Across) : new Vector2(line.Across, line.Length);
    }

    protected override void ArrangeContent()
    {
        var (edges, size) = (InnerEdges, Rect.Size);
        var inner = size - new Vector2(edges.X + edges.Z, edges.Y + edges.W);
        var line = Sum(inner.X);
        float free = inner[Axis] - line.Length;
        bool fills = line.Grow > 0;
        float distance = gap + (!fills && main == Along.Between && line.Count > 1 ? MathF.Max(0, free) / (line.Count - 1) : 0);
        float at = fills ? 0 : main switch { Along.Center => free / 2, Along.End => free, _ => 0 };
        var corner = new Vector2(edges.X, size.Y - edges.Y) - size * Rect.Pivot;
        foreach (var child in Rect.ChildList)
        {
            var control = Of(child, out var rect);
            if (rect == null || !IsInLine(rect))
                continue;
            var wanted = control is { Grow: > 0 }
                ? Axis == 0 ? new Vector2(Share(inner.X, line, control), 0) : new Vector2(0, MathF.Max(0, free) * control.Grow / line.Grow)
                : Vector2.Zero;
            if (wanted == Vector2.Zero || Axis == 0)
                wanted = Axis == 0 && wanted.X > 0 ? wanted with { Y = control!.Measure(wanted.X).Y } : LayoutRules.Measure(rect, RoomFor(inner.X, at));
            else
                wanted.X = control!.Measure(inner.X).X;

            var stand = control?.Self ?? cross;
            int other = 1 - Axis;
            if (stand == SceneEngine.Cross.Fill)
                wanted[other] = inner[other];
            float aside = stand switch
            {
                SceneEngine.Cross.Center => (inner[other] - wanted[other]) / 2,
                SceneEngine.Cross.End => inner[other] - wanted[other],
                _ => 0,
            };
            var (right, down) = Axis == 0 ? (at, aside) : (aside, at);
            var nudge = control?.Nudge ?? default;
            LayoutRules.PlaceAndArrange(rect, new Rect(corner.X + right + nudge.X, corner.Y - down - nudge.Y - wanted.Y, wanted.X, wanted.Y));
            at += wanted[Axis] + distance;
        }
    }

    /// <summary>So wide that everybody has all the room he wants.</summary>
    private float WidthAtWill(in Line line)
    {
        float widest = 0;
        foreach (var child in Rect.ChildList)
        {
            if (Of(child, out var rect) is { Grow: > 0 } control && IsInLine(rect!))
                widest = MathF.Max(widest, control.Measure(float.PositiveInfinity).X * line.Grow / control.Grow);
        }

        return line.Length + widest;
    }

    private static Control? Of(Node child, out RectNode? rect)
    {
        rect = child as RectNode;
        return rect == null ? null : LayoutRules.ControlOf(rect);
    }

    /// <summary>The width an element of a row can have when <paramref name="used"/> is taken; a column gives all of it.</summary>
    private float RoomFor(float available, float used) => Axis == 0 ? MathF.Max(10, available - used) : available;

    private float Share(float available, in Line line, Control control) =>
        MathF.Max(0, (available - line.Length) * control.Grow / line.Grow);

    /// <summary>What the elements take that don't grow, gaps included.</summary>
    private Line Sum(float available)
    {
        var line = default(Line);
        foreach (var child in Rect.ChildList)
        {
            var control = Of(child, out var rect);
            if (rect == null || !IsInLine(rect))
                continue;
            if (line.Count++ > 0)
                line.Length += gap;
            if (control is { Grow: > 0 })
            {
                line.Grow += control.Grow;
                if (Axis == 1)
                    line.Across = MathF.Max(line.Across, control.Measure(available).X);
                continue;
            }

            var size = LayoutRules.Measure(rect, RoomFor(available, line.Length));
            line.Length += size[Axis];
            line.Across = MathF.Max(line.Across, size[1 - Axis]);
        }

        return line;
    }

    private struct Line
    {
        public int Count;
        public float Length;
        public float Across;
        public float Grow;
    }
}
