/*
 * Holds a point as two mutable doubles, with arithmetic, exact equality and an order by
 * components. GeoTypesExtensions does its plane arithmetic in this type and narrows to Position2f
 * at the end. Operators and GetRotatedDeg return new points and leave their operands as they were.
 */
using Newtonsoft.Json;

namespace LibCore;

/// <summary>A planar point in double precision.</summary>
public struct Position2(double x, double y) : IEquatable<Position2>
{
    public static readonly Position2 zero = new(0, 0);
    public static readonly Position2 one = new(1, 1);
    public static readonly Position2 axisX = new(1, 0);
    public static readonly Position2 axisY = new(0, 1);

    public double x = x;
    public double y = y;

    [JsonIgnore]
    public readonly double Length => Math.Sqrt(LengthSq);

    [JsonIgnore]
    public readonly double LengthSq => x * x + y * y;

    /// <summary>
    /// Needs a length above zero: for the zero point 1 / Length is infinite and both components
    /// become NaN. JsonIgnore also keeps a serializer from going on from each point to its
    /// Normalized.
    /// </summary>
    [JsonIgnore]
    public readonly Position2 Normalized => this * (1 / Length);

    public static Position2 operator +(Position2 a, Position2 b) => new(a.x + b.x, a.y + b.y);

    public static Position2 operator -(Position2 a, Position2 b) => new(a.x - b.x, a.y - b.y);

    public static Position2 operator *(Position2 p, double k) => new(p.x * k, p.y * k);

    public static Position2 operator /(Position2 p, double k) => new(p.x / k, p.y / k);

    /// <summary>
    /// No tolerance: 0.1 + 0.2 and 0.3 differ. A point with a NaN component doesn't equal even
    /// itself.
    /// </summary>
    public static bool operator ==(Position2 a, Position2 b) => a.x == b.x && a.y == b.y;

    public static bool operator !=(Position2 a, Position2 b) => !(a == b);

    // A partial order: it must hold for both components.
    public static bool operator >=(Position2 a, Position2 b) => a.x >= b.x && a.y >= b.y;

    public static bool operator <=(Position2 a, Position2 b) => a.x <= b.x && a.y <= b.y;

    /// <summary>
    /// Not the opposite of &lt;=: for (1, 0) and (0, 1) neither holds.
    /// </summary>
    public static bool operator >(Position2 a, Position2 b) => a.x > b.x && a.y > b.y;

    public static bool operator <(Position2 a, Position2 b) => a.x < b.x && a.y < b.y;

    public static double Distance(Position2 p1, Position2 p2) => (p2 - p1).Length;

    /// <summary>The point turned counter-clockwise around the origin.</summary>
    public readonly Position2 GetRotatedDeg(double angleDeg)
    {
        var (sin, cos) = Math.SinCos(angleDeg * MathEx.Deg2Rad);
        // (1, 0) turned by 90 degrees gives about (0, 1), as sin is 1 and cos nearly 0.
        return new Position2(x * cos - y * sin, x * sin + y * cos);
    }

    public readonly bool Equals(Position2 other) => this == other;

    public override readonly bool Equals(object? obj) => obj is Position2 other && this == other;

    public override readonly int GetHashCode() =>
        unchecked(x.GetHashCode() * -1521134295 + y.GetHashCode() + 1809320515);

    public override readonly string ToString() => $"[{x:0.0000},{y:0.0000}]";
}
