using System.Numerics;

namespace ContentTool.Arenas.Building;

/// <summary>
/// A body between planes, its edges rounded: rocks, blocks, drums of columns, slabs, crystals, islands. The larger the power, the sharper
/// the edges: 9 a pebble, 13 a rock, 18 a worn block, 26 a chiselled one, 46 a crystal.
/// </summary>
public sealed class Solid(float power)
{
    private const float FlatEnough = 0.006f;

    private readonly List<(Vector3 Normal, float Distance)> planes = [];

    public Solid Plane(Vector3 normal, float distance)
    {
        planes.Add((Vector3.Normalize(normal), distance));
        return this;
    }

    /// <summary>Half the widths.</summary>
    public Solid Box(float x, float y, float z) => Plane(Vector3.UnitX, x).Plane(-Vector3.UnitX, x)
        .Plane(Vector3.UnitY, y).Plane(-Vector3.UnitY, y).Plane(Vector3.UnitZ, z).Plane(-Vector3.UnitZ, z);

    /// <summary>Upright, with so many sides; without a top it has to be closed by other planes.</summary>
    public Solid Prism(int sides, float radius, float? top, float bottom, float phase = 0)
    {
        for (int i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(phase + i * MathF.Tau / sides);
            Plane(new Vector3(cos, 0, sin), radius);
        }

        if (top is { } height)
            Plane(Vector3.UnitY, height);
        return Plane(-Vector3.UnitY, bottom);
    }

    /// <summary>Planes from anywhere that touch an ellipsoid or cut a little off it.</summary>
    public Solid Cuts(int count, int seed, float nearest, float furthest, Vector3 size)
    {
        for (int i = 0; i < count; i++)
        {
            float up = 1 - 2 * (i + 0.5f) / count, around = i * 2.4f + seed, flat = MathF.Sqrt(1 - up * up);
            var chance = new Vector3(Chance.At(i, seed), Chance.At(seed, i), Chance.At(i + seed, 3)) - new Vector3(0.5f);
            var normal = Vector3.Normalize(new Vector3(MathF.Cos(around) * flat, up, MathF.Sin(around) * flat) + chance * 0.5f);
            Plane(normal, (normal * size).Length() * float.Lerp(nearest, furthest, Chance.At(i * 7, seed * 3)));
        }

        return this;
    }

    /// <summary>The surface as a bent cube with so many cells an edge.</summary>
    /// <param name="size">Roughly half the widths, so that all cells become alike.</param>
    public SceneryMesh Mesh(int cells, Vector3 size)
    {
        int row = cells + 1, face = row * row;
        var positions = new Vector3[face * 6];
        var normals = new Vector3[face * 6];
        var triangles = new List<int>(cells * cells * 36);
        for (int side = 0; side < 6; side++)
        {
            for (int i = 0; i < face; i++)
            {
                float u = MathF.Tan((i % row / (float)cells - 0.5f) * MathF.PI / 2),
                    v = MathF.Tan((i / row / (float)cells - 0.5f) * MathF.PI / 2);
                var onCube = (side % 3) switch
                {
                    0 => new Vector3(1, u, v),
                    1 => new Vector3(v, 1, u),
                    _ => new Vector3(u, v, 1),
                };
                (positions[side * face + i], normals[side * face + i]) =
                    At(Vector3.Normalize(Vector3.Normalize(side < 3 ? onCube : -onCube) * size));
            }

            for (int y = 0; y < cells; y++)
            {
                for (int x = 0; x < cells; x++)
                {
                    int a = side * face + y * row + x;
                    triangles.AddRange([a, a + 1, a + row, a + 1, a + row + 1, a + row]);
                }
            }
        }

        return Weld(positions, normals, triangles);
    }

    /// <summary>The plain body with sharp edges: one flat face a plane, for glass and for what is far away.</summary>
    public SceneryMesh Facets()
    {
        const float Wide = 100;
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var triangles = new List<int>();
        foreach (var (normal, distance) in planes)
        {
            var across = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY)) * Wide;
            Vector3 middle = normal * distance, along = Vector3.Cross(normal, across);
            List<Vector3> face = [middle - across - along, middle + across - along, middle + across + along, middle - across + along];
            foreach (var (otherNormal, otherDistance) in planes)
            {
                if (otherNormal != normal)
                    face = Clip(face, otherNormal, otherDistance);
            }

            for (int i = 2; i < face.Count; i++)
                triangles.AddRange([positions.Count, positions.Count + i - 1, positions.Count + i]);
            positions.AddRange(face);
            normals.AddRange(face.Select(_ => normal));
        }

        return new SceneryMesh([.. positions], [.. normals], new Vector3[positions.Count], [.. positions.Select(_ => 1f)], [.. triangles]);
    }

    /// <summary>What is left of a face behind a plane.</summary>
    private static List<Vector3> Clip(List<Vector3> face, Vector3 normal, float distance)
    {
        var left = new List<Vector3>(face.Count + 1);
        for (int i = 0; i < face.Count; i++)
        {
            Vector3 a = face[i], b = face[(i + 1) % face.Count];
            float outA = Vector3.Dot(a, normal) - distance, outB = Vector3.Dot(b, normal) - distance;
            if (outA <= 0)
                left.Add(a);
            if (outA <= 0 != outB <= 0)
                left.Add(Vector3.Lerp(a, b, outA / (outA - outB)));
        }

        return left;
    }

    /// <summary>Where a ray from the middle meets the surface.</summary>
    private (Vector3 Position, Vector3 Normal) At(Vector3 direction)
    {
        float largest = planes.Max(x => Vector3.Dot(x.Normal, direction) / x.Distance);
        double sum = 0;
        var normal = Vector3.Zero;
        foreach (var (planeNormal, distance) in planes)
        {
            float share = Vector3.Dot(planeNormal, direction) / distance / largest;
            if (share <= 0)
                continue;
            double weight = Math.Pow(share, power - 1);
            sum += weight * share;
            normal += planeNormal * (float)(weight / distance);
        }

        return (direction * (float)(Math.Pow(sum, -1 / power) / largest), Vector3.Normalize(normal));
    }

    /// <summary>The six sides meet in the same places.</summary>
    private static SceneryMesh Weld(Vector3[] positions, Vector3[] normals, List<int> triangles)
    {
        var known = new Dictionary<(int, int, int), int>();
        int[] places = new int[positions.Length];
        var kept = new List<int>();
        for (int i = 0; i < positions.Length; i++)
        {
            var p = positions[i] * 8192;
            var key = ((int)MathF.Round(p.X), (int)MathF.Round(p.Y), (int)MathF.Round(p.Z));
            if (!known.TryGetValue(key, out places[i]))
            {
                known[key] = places[i] = kept.Count;
                kept.Add(i);
            }
        }

        int[] corners =
            [.. triangles.Select(x => places[x]).Chunk(3).Where(x => x[0] != x[1] && x[1] != x[2] && x[2] != x[0]).SelectMany(x => x)];
        return SceneryMesh.Simplified(
            [.. kept.Select(i => positions[i])], [.. kept.Select(i => normals[i])], new Vector3[kept.Count], [.. kept.Select(_ => 1f)],
            corners, FlatEnough);
    }
}
