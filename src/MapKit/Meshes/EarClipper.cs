using System.Numerics;

namespace MapKit;

/// <summary>
/// Cuts polygons with holes into triangles. Each hole is first joined to the outer ring by a bridge; then corners whose triangle
/// holds no other corner are cut off one after the other. In big rings those other corners are found along a curve that keeps
/// neighbours together. Where no corner can be cut, the ring is cleaned, and in the end split in two. One instance serves one thread.
/// </summary>
public sealed class EarClipper
{
    private const int BigRing = 80;

    /// <summary>Looks at corners that one polygon may cost. Real ones stay far below; a ring made of nonsense must not stop the map.</summary>
    private const int MostLooks = 10_000_000;

    private readonly List<int> triangles = [];
    private readonly Stack<int> rings = new();
    private Corner[] corners = new Corner[256];
    private int count;
    private int looks;
    private bool isIndexed;
    private double indexLeft;
    private double indexTop;
    private double indexScale;

    private enum Effort
    {
        Plain,
        Cleaned,
        Untangled,
    }

    /// <summary>
    /// Returns the corners of the triangles as indexes into <paramref name="points"/>, three by three, all with the winding of a ring
    /// that has a positive <see cref="Cutter.DoubleArea"/>. The list is reused by the next call.
    /// </summary>
    /// <param name="points">The outer ring and then the holes, all open and in any direction.</param>
    /// <param name="ringEnds">For each ring the index after its last point.</param>
    public List<int> Cut(ReadOnlySpan<Vector2> points, ReadOnlySpan<int> ringEnds)
    {
        triangles.Clear();
        count = 0;
        if (ringEnds.IsEmpty)
            return triangles;
        int outer = Link(points, 0, ringEnds[0], isHole: false);
        if (outer < 0)
            return triangles;
        if (ringEnds.Length > 1)
            outer = JoinHoles(points, ringEnds, outer);
        isIndexed = points.Length > BigRing;
        if (isIndexed)
            PrepareIndex(points[..ringEnds[0]]);
        looks = 0;
        rings.Clear();
        rings.Push(outer);
        while (rings.TryPop(out int ring))
            CutRing(ring);
        return triangles;
    }

    /// <summary>Links the points of a ring in a circle; the outer ring runs one way, holes the other.</summary>
    private int Link(ReadOnlySpan<Vector2> points, int start, int end, bool isHole)
    {
        int last = -1;
        bool isForward = Cutter.DoubleArea(points[start..end]) > 0 != isHole;
        for (int i = start; i < end; i++)
        {
            int point = isForward ? i : end - 1 - (i - start);
            last = Insert(point, points[point].X, points[point].Y, last);
        }

        if (last >= 0 && IsSame(last, corners[last].Next))
        {
            int next = corners[last].Next;
            Remove(last);
            last = corners[next].Next == next ? -1 : next;
        }

        return last;
    }

    private int Insert(int point, double x, double y, int after)
    {
        if (count == corners.Length)
            Array.Resize(ref corners, count * 2);
        int added = count++;
        corners[added] = new() { Point = point, X = x, Y = y, Before = added, Next = added, IndexBefore = -1, IndexNext = -1 };
        if (after >= 0)
        {
            int next = corners[after].Next;
            corners[added].Next = next;
            corners[added].Before = after;
            corners[next].Before = added;
            corners[after].Next = added;
        }

        return added;
    }

    private void Remove(int corner)
    {
        ref var removed = ref corners[corner];
        corners[removed.Next].Before = removed.Before;
        corners[removed.Before].Next = removed.Next;
        if (removed.IndexBefore >= 0)
            corners[removed.IndexBefore].IndexNext = removed.IndexNext;
        if (removed.IndexNext >= 0)
            corners[removed.IndexNext].IndexBefore = removed.IndexBefore;
    }

    private void CutRing(int ear)
    {
        var effort = Effort.Plain;
        while (true)
        {
            if (effort == Effort.Plain && isIndexed)
                BuildIndex(ear);
            int stop = ear;
            bool isStuck = false;
            while (corners[ear].Before != corners[ear].Next)
            {
                int before = corners[ear].Before;
                int next = corners[ear].Next;
                if (isIndexed ? IsEarByIndex(ear) : IsEar(ear))
                {
                    AddTriangle(before, ear, next);
                    Remove(ear);

                    // Leaving out the next corner gives fewer thin triangles.
                    ear = corners[next].Next;
                    stop = ear;
                    continue;
                }

                ear = next;
                if (ear == stop || looks > MostLooks)
                {
                    isStuck = true;
                    break;
                }
            }

            if (!isStuck || looks > MostLooks)
                return;
            switch (effort)
            {
                case Effort.Plain:
                    ear = Clean(ear, -1);
                    effort = Effort.Cleaned;
                    break;
                case Effort.Cleaned:
                    ear = Untangle(Clean(ear, -1));
                    effort = Effort.Untangled;
                    break;
                default:
                    Split(ear);
                    return;
            }
        }
    }

    private void AddTriangle(int a, int b, int c)
    {
        triangles.Add(corners[a].Point);
        triangles.Add(corners[b].Point);
        triangles.Add(corners[c].Point);
    }

    private bool IsEar(int ear)
    {
        ref var b = ref corners[ear];
        ref var a = ref corners[b.Before];
        ref var c = ref corners[b.Next];
        if (Turn(a, b, c) >= 0)
            return false;
        for (int i = c.Next; i != b.Before; i = corners[i].Next)
        {
            if (Blocks(i, a, b, c))
                return false;
        }

        return true;
    }

    private bool IsEarByIndex(int ear)
    {
        ref var b = ref corners[ear];
        ref var a = ref corners[b.Before];
        ref var c = ref corners[b.Next];
        if (Turn(a, b, c) >= 0)
            return false;
        uint lowest = IndexOf(Math.Min(a.X, Math.Min(b.X, c.X)), Math.Min(a.Y, Math.Min(b.Y, c.Y)));
        uint highest = IndexOf(Math.Max(a.X, Math.Max(b.X, c.X)), Math.Max(a.Y, Math.Max(b.Y, c.Y)));
        for (int i = b.IndexBefore; i >= 0 && corners[i].Index >= lowest; i = corners[i].IndexBefore)
        {
            if (i != b.Before && i != b.Next && Blocks(i, a, b, c))
                return false;
        }

        for (int i = b.IndexNext; i >= 0 && corners[i].Index <= highest; i = corners[i].IndexNext)
        {
            if (i != b.Before && i != b.Next && Blocks(i, a, b, c))
                return false;
        }

        return true;
    }

    /// <summary>A corner inside the triangle stands in its way, unless it is a copy of the first one, as bridges make them.</summary>
    private bool Blocks(int corner, in Corner a, in Corner b, in Corner c)
    {
        looks++;
        ref var p = ref corners[corner];
        return !(p.X == a.X && p.Y == a.Y)
            && IsInside(a, b, c, p.X, p.Y)
            && Turn(corners[p.Before], p, corners[p.Next]) >= 0;
    }

    /// <summary>Takes out corners that add nothing: doubles and points on a straight line.</summary>
    private int Clean(int start, int end)
    {
        if (end < 0)
            end = start;
        int corner = start;
        bool again;
        do
        {
            again = false;
            ref var p = ref corners[corner];
            if (!p.IsFixed && (IsSame(corner, p.Next) || Turn(corners[p.Before], p, corners[p.Next]) == 0))
            {
                Remove(corner);
                corner = end = p.Before;
                if (corner == corners[corner].Next)
                    break;
                again = true;
            }
            else
            {
                corner = p.Next;
            }
        }
        while (again || corner != end);
        return end;
    }

    /// <summary>Cuts off the small triangles where a ring crosses itself.</summary>
    private int Untangle(int start)
    {
        int corner = start;
        do
        {
            int before = corners[corner].Before;
            int next = corners[corner].Next;
            int afterNext = corners[next].Next;
            if (!IsSame(before, afterNext)
                && Crosses(before, corner, next, afterNext)
                && IsLocallyInside(before, afterNext)
                && IsLocallyInside(afterNext, before))
            {
                AddTriangle(before, corner, afterNext);
                Remove(corner);
                Remove(next);
                corner = start = afterNext;
            }

            corner = corners[corner].Next;
        }
        while (corner != start);
        return Clean(corner, -1);
    }

    /// <summary>Splits a ring along the first line that lies inside it; both halves wait to be cut.</summary>
    private void Split(int start)
    {
        int a = start;
        do
        {
            for (int b = corners[corners[a].Next].Next; b != corners[a].Before; b = corners[b].Next)
            {
                if (looks > MostLooks)
                    return;
                if (corners[a].Point == corners[b].Point || !IsDiagonal(a, b))
                    continue;
                int c = Join(a, b);
                a = Clean(a, corners[a].Next);
                c = Clean(c, corners[c].Next);
                rings.Push(c);
                rings.Push(a);
                return;
            }

            a = corners[a].Next;
        }
        while (a != start);
    }

    private int JoinHoles(ReadOnlySpan<Vector2> points, ReadOnlySpan<int> ringEnds, int outer)
    {
        var holes = new List<int>(ringEnds.Length - 1);
        for (int i = 1; i < ringEnds.Length; i++)
        {
            int ring = Link(points, ringEnds[i - 1], ringEnds[i], isHole: true);
            if (ring < 0)
                continue;
            if (corners[ring].Next == ring)
                corners[ring].IsFixed = true;
            holes.Add(Leftmost(ring));
        }

        holes.Sort((a, b) => corners[a].X != corners[b].X ? corners[a].X.CompareTo(corners[b].X) : corners[a].Y.CompareTo(corners[b].Y));
        foreach (int hole in holes)
        {
            int bridge = FindBridge(hole, outer);
            if (bridge < 0)
                continue;
            int back = Join(bridge, hole);
            Clean(back, corners[back].Next);
            outer = Clean(bridge, corners[bridge].Next);
        }

        return outer;
    }

    private int Leftmost(int ring)
    {
        int best = ring;
        for (int i = corners[ring].Next; i != ring; i = corners[i].Next)
        {
            if (corners[i].X < corners[best].X || (corners[i].X == corners[best].X && corners[i].Y < corners[best].Y))
                best = i;
        }

        return best;
    }

    /// <summary>A corner of the outer ring that a hole's leftmost point can see.</summary>
    private int FindBridge(int hole, int outer)
    {
        double hx = corners[hole].X;
        double hy = corners[hole].Y;
        double edgeX = double.NegativeInfinity;
        int found = -1;

        // The nearest edge straight to the left; its end further left is the first candidate.
        int i = outer;
        do
        {
            ref var p = ref corners[i];
            ref var next = ref corners[p.Next];
            if (hy <= p.Y && hy >= next.Y && next.Y != p.Y)
            {
                double x = p.X + ((hy - p.Y) * (next.X - p.X) / (next.Y - p.Y));
                if (x <= hx && x > edgeX)
                {
                    edgeX = x;
                    found = p.X < next.X ? i : p.Next;
                    if (x == hx)
                        return found;
                }
            }

            i = p.Next;
        }
        while (i != outer);
        if (found < 0)
            return -1;

        // Corners between the hole and that edge hide the candidate; then the one at the flattest angle is the one in sight.
        int stop = found;
        double mx = corners[found].X;
        double my = corners[found].Y;
        double flattest = double.PositiveInfinity;
        i = found;
        do
        {
            ref var p = ref corners[i];
            if (hx >= p.X && p.X >= mx && hx != p.X
                && IsInside(new() { X = hy < my ? hx : edgeX, Y = hy }, new() { X = mx, Y = my }, new() { X = hy < my ? edgeX : hx, Y = hy }, p.X, p.Y))
            {
                double slope = Math.Abs(hy - p.Y) / (hx - p.X);
                if (IsLocallyInside(i, hole)
                    && (slope < flattest || (slope == flattest && (p.X > corners[found].X || (p.X == corners[found].X && SectorHoldsSector(found, i))))))
                {
                    found = i;
                    flattest = slope;
                }
            }

            i = p.Next;
        }
        while (i != stop);
        return found;
    }

    private bool SectorHoldsSector(int outer, int inner) =>
        Turn(corners[corners[outer].Before], corners[outer], corners[corners[inner].Before]) < 0
        && Turn(corners[corners[inner].Next], corners[outer], corners[corners[outer].Next]) < 0;

    /// <summary>Joins two corners by a line there and back: one ring becomes two, or two become one. Returns the copy of <paramref name="b"/>.</summary>
    private int Join(int a, int b)
    {
        int a2 = Insert(corners[a].Point, corners[a].X, corners[a].Y, -1);
        int b2 = Insert(corners[b].Point, corners[b].X, corners[b].Y, -1);
        int afterA = corners[a].Next;
        int beforeB = corners[b].Before;
        corners[a].Next = b;
        corners[b].Before = a;
        corners[a2].Next = afterA;
        corners[afterA].Before = a2;
        corners[b2].Next = a2;
        corners[a2].Before = b2;
        corners[beforeB].Next = b2;
        corners[b2].Before = beforeB;
        return b2;
    }

    private bool IsDiagonal(int a, int b)
    {
        ref var from = ref corners[a];
        ref var to = ref corners[b];
        if (corners[from.Next].Point == to.Point || corners[from.Before].Point == to.Point || CrossesRing(a, b))
            return false;
        bool isInside = IsLocallyInside(a, b)
            && IsLocallyInside(b, a)
            && IsMiddleInside(a, b)
            && (Turn(corners[from.Before], from, corners[to.Before]) != 0 || Turn(from, corners[to.Before], to) != 0);
        bool isDoublePoint = IsSame(a, b)
            && Turn(corners[from.Before], from, corners[from.Next]) > 0
            && Turn(corners[to.Before], to, corners[to.Next]) > 0;
        return isInside || isDoublePoint;
    }

    private bool CrossesRing(int a, int b)
    {
        int i = a;
        do
        {
            int next = corners[i].Next;
            int pa = corners[a].Point;
            int pb = corners[b].Point;
            if (corners[i].Point != pa && corners[next].Point != pa && corners[i].Point != pb && corners[next].Point != pb && Crosses(i, next, a, b))
                return true;
            i = next;
        }
        while (i != a);
        return false;
    }

    /// <summary>Whether the way from a corner to another one starts inside the polygon.</summary>
    private bool IsLocallyInside(int from, int to)
    {
        ref var a = ref corners[from];
        ref var b = ref corners[to];
        ref var before = ref corners[a.Before];
        ref var next = ref corners[a.Next];
        return Turn(before, a, next) < 0
            ? Turn(a, b, next) >= 0 && Turn(a, before, b) >= 0
            : Turn(a, b, before) < 0 || Turn(a, next, b) < 0;
    }

    private bool IsMiddleInside(int a, int b)
    {
        double x = (corners[a].X + corners[b].X) / 2;
        double y = (corners[a].Y + corners[b].Y) / 2;
        bool isInside = false;
        int i = a;
        do
        {
            ref var p = ref corners[i];
            ref var next = ref corners[p.Next];
            looks++;
            if (p.Y > y != next.Y > y && x < ((next.X - p.X) * (y - p.Y) / (next.Y - p.Y)) + p.X)
                isInside = !isInside;
            i = p.Next;
        }
        while (i != a);
        return isInside;
    }

    private bool Crosses(int a1, int a2, int b1, int b2)
    {
        looks++;
        ref var p1 = ref corners[a1];
        ref var q1 = ref corners[a2];
        ref var p2 = ref corners[b1];
        ref var q2 = ref corners[b2];
        int o1 = Math.Sign(Turn(p1, q1, p2));
        int o2 = Math.Sign(Turn(p1, q1, q2));
        int o3 = Math.Sign(Turn(p2, q2, p1));
        int o4 = Math.Sign(Turn(p2, q2, q1));
        return (o1 != o2 && o3 != o4)
            || (o1 == 0 && IsBetween(p1, p2, q1))
            || (o2 == 0 && IsBetween(p1, q2, q1))
            || (o3 == 0 && IsBetween(p2, p1, q2))
            || (o4 == 0 && IsBetween(p2, q1, q2));
    }

    private static bool IsBetween(in Corner a, in Corner point, in Corner b) =>
        point.X <= Math.Max(a.X, b.X) && point.X >= Math.Min(a.X, b.X) && point.Y <= Math.Max(a.Y, b.Y) && point.Y >= Math.Min(a.Y, b.Y);

    private bool IsSame(int a, int b) => corners[a].X == corners[b].X && corners[a].Y == corners[b].Y;

    /// <summary>Negative where the way over three points turns like the outer ring, zero where it goes straight on.</summary>
    private static double Turn(in Corner a, in Corner b, in Corner c) => ((b.Y - a.Y) * (c.X - b.X)) - ((b.X - a.X) * (c.Y - b.Y));

    private static bool IsInside(in Corner a, in Corner b, in Corner c, double x, double y) =>
        (c.X - x) * (a.Y - y) >= (a.X - x) * (c.Y - y)
        && (a.X - x) * (b.Y - y) >= (b.X - x) * (a.Y - y)
        && (b.X - x) * (c.Y - y) >= (c.X - x) * (b.Y - y);

    private void PrepareIndex(ReadOnlySpan<Vector2> ring)
    {
        var min = ring[0];
        var max = ring[0];
        foreach (var point in ring)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        indexLeft = min.X;
        indexTop = min.Y;
        double size = Math.Max(max.X - min.X, max.Y - min.Y);
        indexScale = size > 0 ? 32767 / size : 0;
    }

    private void BuildIndex(int ring)
    {
        var order = new List<int>();
        int i = ring;
        do
        {
            corners[i].Index = IndexOf(corners[i].X, corners[i].Y);
            order.Add(i);
            i = corners[i].Next;
        }
        while (i != ring);
        looks += order.Count;
        order.Sort((a, b) => corners[a].Index.CompareTo(corners[b].Index));
        for (int k = 0; k < order.Count; k++)
        {
            corners[order[k]].IndexBefore = k > 0 ? order[k - 1] : -1;
            corners[order[k]].IndexNext = k + 1 < order.Count ? order[k + 1] : -1;
        }
    }

    /// <summary>The bits of both coordinates in turn.</summary>
    private uint IndexOf(double x, double y) => Spread((x - indexLeft) * indexScale) | (Spread((y - indexTop) * indexScale) << 1);

    private static uint Spread(double value)
    {
        uint bits = (uint)Math.Clamp(value, 0, 32767);
        bits = (bits | (bits << 8)) & 0x00FF00FF;
        bits = (bits | (bits << 4)) & 0x0F0F0F0F;
        bits = (bits | (bits << 2)) & 0x33333333;
        return (bits | (bits << 1)) & 0x55555555;
    }

    private struct Corner
    {
        public int Point;
        public double X;
        public double Y;
        public int Before;
        public int Next;
        public int IndexBefore;
        public int IndexNext;
        public uint Index;

        /// <summary>A hole of a single point: it must stay a corner.</summary>
        public bool IsFixed;
    }
}
