/*
 * Draws circles, arcs and crosses as straight lines on the current stage. Circles and arcs end in
 * Draw, which joins neighbouring points computed by Place; the XZ forms first lay a 2D centre on
 * the ground at height 0.
 */
namespace OrvikClient.Helpers;

/// <summary>Shapes made of lines that are seen for one frame.</summary>
public static class Debug3D
{
    public static void DrawCircle(Vector3 center, Vector3 axisX, Vector3 axisY, float r, int sides, Color color) =>
        Draw(center, axisX, axisY, r, 0, 360, sides, color);

    public static void DrawCircleXZ(Vector2 center, float r, int sides, Color color) =>
        DrawCircle(center.ToX0Z(), Vector3.UnitX, Vector3.UnitZ, r, sides, color);

    public static void DrawArc(Vector3 center, Vector3 axisX, Vector3 axisY, float r, float fromAdeg, float toAdeg, int sides, Color color)
    {
        // An arc must run upwards: 350 to 10 draws nothing, while 350 to 370 draws 20 degrees
        // across the start.
        if (toAdeg > fromAdeg)
            Draw(center, axisX, axisY, r, fromAdeg, toAdeg, sides, color);
    }

    public static void DrawArcXZ(Vector2 center, float r, float fromAdeg, float toAdeg, int sides, Color color) =>
        DrawArc(center.ToX0Z(), Vector3.UnitX, Vector3.UnitZ, r, fromAdeg, toAdeg, sides, color);

    /// <summary>A cross of three lines.</summary>
    public static void DrawPoint(Vector3 pos, Color color, float size)
    {
        // Each line reaches half of size to either side of pos, so size is its full length.
        foreach (var half in new[] { Vector3.UnitZ * size / 2, -Vector3.UnitY * size / 2, Vector3.UnitX * size / 2 })
            Engine.Current.Stage.DrawLine(pos - half, pos + half, color);
    }

    private static void Draw(Vector3 center, Vector3 axisX, Vector3 axisY, float r, float from, float to, int sides, Color color)
    {
        // This also keeps sides = 0 away from the division in Place.
        if (sides < 3)
            return;
        var last = Place(0);
        for (int i = 1; i <= sides; i++)
        {
            var next = Place(i);
            Engine.Current.Stage.DrawLine(last, next, color);
            last = next;
        }

        Vector3 Place(int side)
        {
            // Angles run from axisX towards axisY: for 0 to 360 with 4 sides, side 1 lies at 90
            // degrees, on axisY.
            var (sin, cos) = MathF.SinCos((from + (to - from) * side / sides) * Rotation.ToRadians);
            return center + (axisX * cos + axisY * sin) * r;
        }
    }
}
