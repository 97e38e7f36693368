using System.Numerics;

namespace ContentTool.Models.Meshing;

/// <summary>
/// Takes out vertices that nobody misses: one goes when the triangles that close over its place keep the surface, the light on it, its
/// paint and the way it bends as they were. Those that stay are not moved.
/// </summary>
public sealed class Simplifier
{
    /// <summary>Cosine of the largest angle between a triangle and the light's idea of its surface.</summary>
    private const float Folded = 0.6f;

    /// <summary>Height of a triangle against its longest side.</summary>
    private const float Thinnest = 0.12f;

    private readonly PartMesh mesh;
    private readonly float tolerance;
    private readonly int[] corners;
    private readonly List<int>[] trianglesOf;
    private readonly float[] errors;
    private readonly int[] versions;
    private readonly PriorityQueue<(int Vertex, int Onto, int Version), float> queue = new();

    private Simplifier(PartMesh mesh, float tolerance)
    {
        this.mesh = mesh;
        this.tolerance = tolerance;
        corners = [.. mesh.Triangles];
        errors = new float[mesh.Positions.Length];
        versions = new int[mesh.Positions.Length];
        trianglesOf = new List<int>[mesh.Positions.Length];
        for (int i = 0; i < trianglesOf.Length; i++)
            trianglesOf[i] = new List<int>(8);
        for (int i = 0; i < corners.Length; i++)
            trianglesOf[corners[i]].Add(i / 3);
    }

    /// <param name="tolerance">How far the new surface may lie from the old one.</param>
    /// <param name="farTolerance">The same for the triangles that are seen from far away; 0 when there are none.</param>
    public static PartMesh Simplify(PartMesh mesh, float tolerance, float farTolerance = 0)
    {
        var near = mesh.With(new Simplifier(mesh, tolerance).Run());
        return farTolerance > 0 ? near with { FarTriangles = new Simplifier(near, farTolerance).Run() } : near;
    }

    private int[] Run()
    {
        for (int i = 0; i < mesh.Positions.Length; i++)
            Consider(i);
        while (queue.TryDequeue(out var next, out float error))
        {
            if (next.Version == versions[next.Vertex])
                Collapse(next.Vertex, next.Onto, error);
        }

        var left = new List<int>();
        for (int i = 0; i < corners.Length; i += 3)
        {
            if (corners[i] >= 0)
                left.AddRange([corners[i], corners[i + 1], corners[i + 2]]);
        }

        return [.. left];
    }

    /// <summary>Moves all triangles of a vertex on to a neighbour; the two between them vanish.</summary>
    private void Collapse(int vertex, int onto, float error)
    {
        var around = Neighbours(vertex);
        foreach (int triangle in trianglesOf[vertex])
        {
            if (Has(triangle, onto))
            {
                for (int k = 0; k < 3; k++)
                {
                    int corner = corners[triangle * 3 + k];
                    if (corner != vertex)
                        trianglesOf[corner].Remove(triangle);
                    corners[triangle * 3 + k] = -1;
                }

                continue;
            }

            corners[triangle * 3 + Array.IndexOf(corners, vertex, triangle * 3, 3) - triangle * 3] = onto;
            trianglesOf[onto].Add(triangle);
        }

        trianglesOf[vertex].Clear();
        versions[vertex]++;
        foreach (int neighbour in around)
        {
            errors[neighbour] = MathF.Max(errors[neighbour], error);
            Consider(neighbour);
        }
    }

    /// <summary>Finds the neighbour that could best take the vertex's place.</summary>
    private void Consider(int vertex)
    {
        versions[vertex]++;
        var around = Neighbours(vertex);
        int best = -1;
        float least = tolerance;
        foreach (int onto in around)
        {
            // Exactly two common neighbours, or the surface would be pinched together.
            if (Neighbours(onto).Count(around.Contains) == 2 && ErrorOf(vertex, onto) is { } error && errors[vertex] + error < least)
                (best, least) = (onto, errors[vertex] + error);
        }

        if (best >= 0)
            queue.Enqueue((vertex, best, versions[vertex]), least);
    }

    /// <summary>The distance from the vertex to the triangles that would close over it; none when they would look different.</summary>
    private float? ErrorOf(int vertex, int onto)
    {
        var p = mesh.Positions[vertex];
        float nearest = float.MaxValue;
        (int A, int B, int C, Vector3 Shares) cover = default;
        foreach (int triangle in trianglesOf[vertex])
        {
            if (Has(triangle, onto))
                continue;
            int a = corners[triangle * 3], b = corners[triangle * 3 + 1], c = corners[triangle * 3 + 2];
            (a, b, c) = (a == vertex ? onto : a, b == vertex ? onto : b, c == vertex ? onto : c);
            if (IsFolded(a, b, c))
                return null;
            var shares = NearestShares(p, mesh.Positions[a], mesh.Positions[b], mesh.Positions[c]);
            float distance = Vector3.Distance(p, Mix(mesh.Positions, (a, b, c, shares)));
            if (distance < nearest)
                (nearest, cover) = (distance, (a, b, c, shares));
        }

        return nearest < tolerance && BendsWith(vertex, cover.A) && BendsWith(vertex, cover.B) && BendsWith(vertex, cover.C)
            ? MathF.Max(nearest, LookError(vertex, cover))
            : null;
    }

    /// <summary>
    /// How much light and paint would change, told as a distance. Errors add up from vertex to vertex, so stripes on a flat roof can't
    /// drift away step by step.
    /// </summary>
    private float LookError(int vertex, (int A, int B, int C, Vector3 Shares) cover)
    {
        Vector3 paint = mesh.Paint[vertex], newPaint = Mix(mesh.Paint, cover);
        float shade = mesh.Shade[cover.A] * cover.Shares.X + mesh.Shade[cover.B] * cover.Shares.Y + mesh.Shade[cover.C] * cover.Shares.Z;
        float light = 1 - Vector3.Dot(mesh.Normals[vertex], Vector3.Normalize(Mix(mesh.Normals, cover)));
        float border = MathF.Max(BorderError(paint.X, newPaint.X), BorderError(paint.Y, newPaint.Y));
        return MathF.Max(MathF.Max(light * 0.08f, MathF.Abs(shade - mesh.Shade[vertex]) * 0.02f), MathF.Max(border, MathF.Abs(paint.Z - newPaint.Z) * 0.03f));
    }

    /// <summary>Far from a border the distance to it matters little.</summary>
    private static float BorderError(float distance, float newDistance) =>
        distance > 0 == newDistance > 0 ? MathF.Max(0, MathF.Abs(distance - newDistance) - MathF.Max(0, MathF.Abs(distance) - 0.03f) * 0.25f) : float.MaxValue;

    private bool BendsWith(int vertex, int other)
    {
        float same = 0;
        for (int i = 0; i < PartMesh.BonesOfVertex; i++)
        {
            for (int k = 0; k < PartMesh.BonesOfVertex; k++)
            {
                if (mesh.BoneIds[vertex * PartMesh.BonesOfVertex + i] == mesh.BoneIds[other * PartMesh.BonesOfVertex + k])
                    same += MathF.Min(mesh.BoneWeights[vertex][i], mesh.BoneWeights[other][k]);
            }
        }

        return same > 0.75f;
    }

    private List<int> Neighbours(int vertex)
    {
        var result = new List<int>(8);
        foreach (int triangle in trianglesOf[vertex])
        {
            for (int k = 0; k < 3; k++)
            {
                int corner = corners[triangle * 3 + k];
                if (corner != vertex && !result.Contains(corner))
                    result.Add(corner);
            }
        }

        return result;
    }

    private bool Has(int triangle, int vertex) =>
        corners[triangle * 3] == vertex || corners[triangle * 3 + 1] == vertex || corners[triangle * 3 + 2] == vertex;

    /// <summary>Slivers and triangles that turn away from their own normals would show as scratches.</summary>
    private bool IsFolded(int a, int b, int c)
    {
        Vector3 ab = mesh.Positions[b] - mesh.Positions[a], ac = mesh.Positions[c] - mesh.Positions[a], normal = Vector3.Cross(ab, ac);
        float twiceArea = normal.Length(), longest = MathF.Max(MathF.Max(ab.LengthSquared(), ac.LengthSquared()), (ac - ab).LengthSquared());
        return twiceArea < longest * Thinnest
            || Vector3.Dot(normal, mesh.Normals[a]) < Folded * twiceArea
            || Vector3.Dot(normal, mesh.Normals[b]) < Folded * twiceArea
            || Vector3.Dot(normal, mesh.Normals[c]) < Folded * twiceArea;
    }

    private static Vector3 Mix(Vector3[] values, (int A, int B, int C, Vector3 Shares) x) =>
        values[x.A] * x.Shares.X + values[x.B] * x.Shares.Y + values[x.C] * x.Shares.Z;

    /// <summary>The triangle's point nearest to <paramref name="p"/>, as shares of its corners.</summary>
    private static Vector3 NearestShares(Vector3 p, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, normal = Vector3.Cross(ab, ac);
        float area = normal.LengthSquared();
        float shareB = Vector3.Dot(Vector3.Cross(p - a, ac), normal) / area, shareC = Vector3.Dot(Vector3.Cross(ab, p - a), normal) / area;
        if (shareB >= 0 && shareC >= 0 && shareB + shareC <= 1)
            return new Vector3(1 - shareB - shareC, shareB, shareC);
        float onAb = OnEdge(p, a, b), onAc = OnEdge(p, a, c), onBc = OnEdge(p, b, c);
        float toAb = Vector3.DistanceSquared(p, a + ab * onAb), toAc = Vector3.DistanceSquared(p, a + ac * onAc), toBc = Vector3.DistanceSquared(p, Vector3.Lerp(b, c, onBc));
        if (toAb <= toAc && toAb <= toBc)
            return new Vector3(1 - onAb, onAb, 0);
        return toAc <= toBc ? new Vector3(1 - onAc, 0, onAc) : new Vector3(0, 1 - onBc, onBc);
    }

    private static float OnEdge(Vector3 p, Vector3 a, Vector3 b) =>
        Math.Clamp(Vector3.Dot(p - a, b - a) / (b - a).LengthSquared(), 0, 1);
}
