namespace OrvikClient.Helpers;

/// <summary>
/// Lines, segments and planes in space. A plane is a normal and a point on it, a line a point and a direction. What finds nothing gives
/// false and zeros.
/// </summary>
public static partial class Math3D
{
    private const float ShortestVector = 0.00001f;

    /// <summary>Where a line, endless both ways, goes through a plane. The direction has unit length.</summary>
    public static bool LinePlaneIntersection(out Vector3 intersection, Vector3 linePoint, Vector3 lineVec, Vector3 planeNormal, Vector3 planePoint)
    {
        intersection = default;
        float numerator = Vector3.Dot(planePoint - linePoint, planeNormal), denominator = Vector3.Dot(lineVec, planeNormal);
        if (denominator == 0)
            return false;
        intersection = linePoint + SetVectorLength(lineVec, numerator / denominator);
        return true;
    }

    public static bool SegmentPlaneIntersection(out Vector3 intersection, Vector3 linePoint1, Vector3 linePoint2, Vector3 planeNormal, Vector3 planePoint)
    {
        intersection = default;
        float dist1 = Vector3.Dot(planePoint - linePoint1, planeNormal), dist2 = Vector3.Dot(planePoint - linePoint2, planeNormal);
        if (dist1 != 0 && dist1 >= 0 == dist2 >= 0)
            return false;
        var lineVec = Normalize(linePoint2 - linePoint1);
        float denominator = Vector3.Dot(lineVec, planeNormal);
        if (denominator == 0)
            return false;
        intersection = linePoint1 + lineVec * (dist1 / denominator);
        return true;
    }

    public static bool PlanePlaneIntersection(
        out Vector3 linePoint, out Vector3 lineVec, Vector3 plane1Normal, Vector3 plane1Position, Vector3 plane2Normal, Vector3 plane2Position)
    {
        linePoint = default;
        lineVec = Vector3.Cross(plane1Normal, plane2Normal);
        var ldir = Vector3.Cross(plane2Normal, lineVec);
        float denominator = Vector3.Dot(plane1Normal, ldir);
        if (MathF.Abs(denominator) <= 0.006f)
            return false;
        linePoint = plane2Position + ldir * (Vector3.Dot(plane1Normal, plane1Position - plane2Position) / denominator);
        return true;
    }

    public static bool LineLineIntersection(out Vector3 intersection, Vector3 linePoint1, Vector3 lineVec1, Vector3 linePoint2, Vector3 lineVec2)
    {
        intersection = default;
        var between = linePoint2 - linePoint1;
        Vector3 c12 = Vector3.Cross(lineVec1, lineVec2), c32 = Vector3.Cross(between, lineVec2);
        if (MathF.Abs(Vector3.Dot(between, c12)) >= 0.0001f || c12.LengthSquared() <= 0.0001f)
            return false;
        intersection = linePoint1 + lineVec1 * (Vector3.Dot(c32, c12) / c12.LengthSquared());
        return true;
    }

    /// <summary>The points where two lines come closest to each other; none for parallel ones.</summary>
    public static bool ClosestPointsOnTwoLines(
        out Vector3 closestPointLine1, out Vector3 closestPointLine2, Vector3 linePoint1, Vector3 lineVec1, Vector3 linePoint2, Vector3 lineVec2)
    {
        closestPointLine1 = closestPointLine2 = default;
        float a = Vector3.Dot(lineVec1, lineVec1), b = Vector3.Dot(lineVec1, lineVec2), e = Vector3.Dot(lineVec2, lineVec2), d = a * e - b * b;
        if (d == 0)
            return false;
        var r = linePoint1 - linePoint2;
        float c = Vector3.Dot(lineVec1, r), f = Vector3.Dot(lineVec2, r);
        closestPointLine1 = linePoint1 + lineVec1 * ((b * f - c * e) / d);
        closestPointLine2 = linePoint2 + lineVec2 * ((a * f - c * b) / d);
        return true;
    }

    /// <summary>The direction has unit length.</summary>
    public static Vector3 ProjectPointOnLine(Vector3 linePoint, Vector3 lineVec, Vector3 point) =>
        linePoint + lineVec * Vector3.Dot(point - linePoint, lineVec);

    /// <summary>The nearest point of a segment.</summary>
    public static Vector3 ProjectPointOnLineSegment(Vector3 linePoint1, Vector3 linePoint2, Vector3 point)
    {
        var projected = ProjectPointOnLine(linePoint1, Normalize(linePoint2 - linePoint1), point);
        return PointOnWhichSideOfLineSegment(linePoint1, linePoint2, projected) switch
        {
            1 => linePoint1,
            2 => linePoint2,
            _ => projected,
        };
    }

    /// <summary>For a point of the segment's line: 0 on the segment, 1 before or at its first end, 2 behind its second.</summary>
    public static int PointOnWhichSideOfLineSegment(Vector3 linePoint1, Vector3 linePoint2, Vector3 point)
    {
        Vector3 segment = linePoint2 - linePoint1, way = point - linePoint1;
        if (Vector3.Dot(way, segment) <= 0)
            return 1;
        return way.Length() <= segment.Length() ? 0 : 2;
    }

    /// <summary>The nearest points of both lines lie on their segments, however far the segments are apart.</summary>
    public static bool AreLineSegmentsCrossing(Vector3 pointA1, Vector3 pointA2, Vector3 pointB1, Vector3 pointB2) =>
        ClosestPointsOnTwoLines(out var onA, out var onB, pointA1, Normalize(pointA2 - pointA1), pointB1, Normalize(pointB2 - pointB1))
        && PointOnWhichSideOfLineSegment(pointA1, pointA2, onA) == 0
        && PointOnWhichSideOfLineSegment(pointB1, pointB2, onB) == 0;

    /// <summary>A, B, C and D go around the rectangle; mind the order of the arguments. The border belongs to it.</summary>
    public static bool IsPointInRectangle(Vector3 point, Vector3 rectA, Vector3 rectC, Vector3 rectB, Vector3 rectD)
    {
        Vector3 center = (rectA + rectC) / 2, along = rectB - rectA, across = rectD - rectA;
        return DistanceToLine(center, along, point) <= across.Length() / 2 && DistanceToLine(center, across, point) <= along.Length() / 2;
    }

    public static bool IsLineInRectangle(Vector3 linePoint1, Vector3 linePoint2, Vector3 rectA, Vector3 rectB, Vector3 rectC, Vector3 rectD) =>
        IsPointInRectangle(linePoint1, rectA, rectC, rectB, rectD)
        || IsPointInRectangle(linePoint2, rectA, rectC, rectB, rectD)
        || AreLineSegmentsCrossing(linePoint1, linePoint2, rectA, rectB)
        || AreLineSegmentsCrossing(linePoint1, linePoint2, rectB, rectC)
        || AreLineSegmentsCrossing(linePoint1, linePoint2, rectC, rectD)
        || AreLineSegmentsCrossing(linePoint1, linePoint2, rectD, rectA);

    public static Vector3 ProjectPointOnPlane(Vector3 planeNormal, Vector3 planePoint, Vector3 point) =>
        point - Normalize(planeNormal) * SignedDistancePlanePoint(planeNormal, planePoint, point);

    /// <summary>Positive on the side that the normal points to; a distance when the normal has unit length.</summary>
    public static float SignedDistancePlanePoint(Vector3 planeNormal, Vector3 planePoint, Vector3 point) =>
        Vector3.Dot(planeNormal, point - planePoint);

    public static Vector3 ProjectVectorOnPlane(Vector3 planeNormal, Vector3 vector) => vector - planeNormal * Vector3.Dot(vector, planeNormal);

    /// <summary>The plane through three points, and their middle.</summary>
    public static void PlaneFrom3Points(out Vector3 planeNormal, out Vector3 planePoint, Vector3 pointA, Vector3 pointB, Vector3 pointC)
    {
        Vector3 ab = pointB - pointA, ac = pointC - pointA;
        planeNormal = Normalize(Vector3.Cross(ab, ac));
        Vector3 middleAB = pointA + ab / 2, middleAC = pointA + ac / 2;
        ClosestPointsOnTwoLines(out planePoint, out _, middleAB, pointC - middleAB, middleAC, pointB - middleAC);
    }

    /// <summary>In pixels, from the pointer to a segment of the world; endless without a camera.</summary>
    public static float MouseDistanceToLine(Vector3 linePoint1, Vector3 linePoint2)
    {
        if (Engine.Current.Stage.MainCamera is not { } camera)
            return float.PositiveInfinity;
        var pointer = new Vector3(Engine.Current.Input.MousePosition, 0);
        var nearest = ProjectPointOnLineSegment(camera.WorldToScreen(linePoint1), camera.WorldToScreen(linePoint2), pointer);
        return Vector3.Distance(nearest with { Z = 0 }, pointer);
    }

    /// <summary>In pixels, from the pointer to a circle around a point of the world; endless without a camera.</summary>
    public static float MouseDistanceToCircle(Vector3 point, float radius) => Engine.Current.Stage.MainCamera is { } camera
        ? Vector2.Distance(camera.WorldToScreen(point).ToXY(), Engine.Current.Input.MousePosition) - radius
        : float.PositiveInfinity;

    public static float LinearFunction2DBasic(float x, float Qx, float Qy) => Qy / Qx * x;

    /// <summary>The line through P and Q at x.</summary>
    public static float LinearFunction2DFull(float x, float Px, float Py, float Qx, float Qy) => Py + (x - Px) * ((Qy - Py) / (Qx - Px));

    private static float DistanceToLine(Vector3 linePoint, Vector3 lineVec, Vector3 point) =>
        Vector3.Distance(ProjectPointOnLine(linePoint, Normalize(lineVec), point), point);

    /// <summary>Zero for a vector too short to have a direction.</summary>
    private static Vector3 Normalize(Vector3 vector)
    {
        float length = vector.Length();
        return length < ShortestVector ? default : vector / length;
    }
}
