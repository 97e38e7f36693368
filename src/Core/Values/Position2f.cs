/*
 * Holds a point as two mutable floats, with the same operations as Position2 but computed in
 * single precision. Points usually arrive through the constructor that narrows a Position2;
 * GeoTypesExtensions subtracts the movable origin before that, which keeps the numbers small and
 * their rounding fine.
 */
using Newtonsoft.Json;

namespace LibCore;

/// <summary>A planar point in single precision.</summary>
public struct Position2f(float x, float y) : IEquatable<Position2f>
{
    public static readonly Position2f zero = new(0, 0);
    public static readonly Position2f one = new(1, 1);
    public static readonly Position2f axisX = new(1, 0);
    public static readonly Position2f axisY = new(0, 1);

    public float x = x;
    public float y = y;

    /// <summary>
    /// Rounds each component to the nearest float, which has 24 significant bits: 16777217 becomes
    /// 16777216. Differences between distant points should therefore be taken before narrowing.
    /// </summary>
    public Position2f(Position2 p)
        : this((float)p.x, (float)p.y)
    {
    }

    [JsonIgnore]
    public readonly float Length => MathF.Sqrt(LengthSq);

    /// <summary>
    /// The squares overflow long before the components do: 2e19 squared is 4e38, above the largest
    /// float, so the result is infinite.
    /// </summary>
    [JsonIgnore]
    public readonly float LengthSq => x * x + y * y;

    /// <summary>
    /// As in Position2, the zero point gives NaN in both components.
    /// </summary>
    [JsonIgnore]
    public readonly Position2f Normalized => this * (1 / Length);

    public static Position2f operator +(Position2f a, Position2f b) => new(a.x + b.x, a.y + b.y);

    public static Position2f operator -(Position2f a, Position2f b) => new(a.x - b.x, a.y - b.y);

    public static Position2f operator *(Position2f p, float k) => new(p.x * k, p.y * k);

    public static Position2f operator /(Position2f p, float k) => new(p.x / k, p.y / k);

    /// <summary>
    /// Exact, so results of different calculations rarely match; MathEx.EqualsEpsilon compares
    /// single components with a tolerance.
    /// </summary>
    public static bool operator ==(Position2f a, Position2f b) => a.x == b.x && a.y == b.y;

    public static bool operator !=(Position2f a, Position2f b) => !(a == b);

    // A partial order: it must hold for both components.
    public static bool operator >=(Position2f a, Position2f b) => a.x >= b.x && a.y >= b.y;

    public static bool operator <=(Position2f a, Position2f b) => a.x <= b.x && a.y <= b.y;

    /// <summary>
    /// (1, 2) and (1, 1) satisfy &gt;=, yet neither &gt; nor ==.
    /// </summary>
    public static bool operator >(Position2f a, Position2f b) => a.x > b.x && a.y > b.y;

    public static bool operator <(Position2f a, Position2f b) => a.x < b.x && a.y < b.y;

    public static float Distance(Position2f p1, Position2f p2) => (p2 - p1).Length;

    /// <summary>The point turned counter-clockwise around the origin.</summary>
    public readonly Position2f GetRotatedDeg(float angleDeg)
    {
        var (sin, cos) = MathF.SinCos(angleDeg * MathEx.Deg2Rad);
        return new Position2f(x * cos - y * sin, x * sin + y * cos);
    }

    public readonly bool Equals(Position2f other) => this == other;

    public override readonly bool Equals(object? obj) => obj is Position2f other && this == other;

    /// <summary>
    /// Built from the same two fields that == compares. Multiplying just x makes the order count,
    /// so (1, 2) and (2, 1) differ.
    /// </summary>
    public override readonly int GetHashCode() =>
        unchecked(x.GetHashCode() * -1521134295 + y.GetHashCode() + 1809320515);

    /// <summary>
    /// Four decimals, with the current culture's decimal sign.
    /// </summary>
    public override readonly string ToString() => $"[{x:0.0000},{y:0.0000}]";
}
