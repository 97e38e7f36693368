using System.Numerics;
using ContentTool.Arenas.Building;
using ContentTool.Models.Definitions;

namespace ContentTool.Arenas;

/// <summary>The ground of an arena: flat where creatures walk, hills or nothing beyond, and a path that leads to them.</summary>
internal sealed class Terrain
{
    private const float Unpaved = -1;

    private readonly Vector3[] colours;
    private readonly Vector2 middle;
    private readonly float[] flat;
    private readonly float[] bright;
    private readonly float[] edge;
    private readonly float hills;
    private readonly float reach;
    private readonly float growth;
    private readonly int around;
    private readonly List<Vector3> path = [];

    /// <param name="line">
    /// <c>ground grass</c> with the colours usual, light, dark and near the middle; "flat" is where hills begin and where they are full,
    /// "edge" where the ground breaks off, how far it goes down, and the colour of the break. </param>
    public Terrain(DefinitionLine line)
    {
        colours = line.Colours("", 5);
        middle = new Vector2(line.Numbers("at")[0], line.Numbers("at")[1]);
        bright = line.Numbers("bright");
        flat = line.Has("flat") ? line.Numbers("flat") : [1000, 1001];
        edge = line.Has("edge") ? line.Numbers("edge") : [];
        hills = line.Number("hills", 0);
        reach = line.Number("reach", 150);
        growth = line.Number("growth", 1.03f);
        around = (int)line.Number("around", 150);
    }

    public Vector3 PathColour { get; private set; }

    /// <summary><c>path sand #colour through x z width x z width ...</c></summary>
    public void AddPath(DefinitionLine line)
    {
        PathColour = line.Colours("", 1)[0];
        path.AddRange(line.Numbers("through").Chunk(3).Select(x => new Vector3(x[0], x[1], x[2])));
    }

    /// <summary>How far a place is inside the path, up to 1; -1 far from it.</summary>
    public float OnPath(float x, float z)
    {
        float inside = Unpaved;
        for (int i = 1; i < path.Count; i++)
        {
            Vector3 a = path[i - 1], b = path[i];
            Vector2 start = new(a.X, a.Y), way = new Vector2(b.X, b.Y) - start, place = new(x, z);
            float t = Math.Clamp(Vector2.Dot(place - start, way) / way.LengthSquared(), 0, 1);
            inside = Math.Max(inside, float.Lerp(a.Z, b.Z, t) - Vector2.Distance(place, start + way * t));
        }

        return path.Count == 0 ? Unpaved : Math.Clamp(inside + 0.35f * (Chance.Cloud(x * 0.9f, z * 0.9f) - 0.5f), -1, 1);
    }

    public float Height(float x, float z)
    {
        float fromEye = new Vector2(x, z).Length(), fromMiddle = Vector2.Distance(new Vector2(x, z), middle);
        float height = hills == 0 ? 0
            : Chance.Smooth(flat[0], flat[1], fromEye) * (0.3f + Chance.Cloud(x * 0.05f + 3, z * 0.05f)) * hills
                + Chance.Smooth(45, 95, fromEye) * (1.9f + 2.8f * Chance.Cloud(x * 0.03f, z * 0.03f + 7)) * hills;
        if (edge.Length > 0)
            height -= edge[2] * Chance.Smooth(edge[0], edge[1],
                fromMiddle + 1.3f * (Chance.Cloud(MathF.Atan2(x - middle.X, z - middle.Y) * 3 + 9, 2) - 0.5f));
        return height;
    }

    public Vector3 Colour(float x, float z)
    {
        var colour = Vector3.Lerp(colours[0], colours[1], Chance.Smooth(0.35f, 0.68f, Chance.Cloud(x * 0.5f, z * 0.5f)));
        colour = Vector3.Lerp(colour, colours[2], Chance.Smooth(0.52f, 0.78f, Chance.Cloud(x * 0.17f + 9, z * 0.17f)) * 0.8f);
        colour = Vector3.Lerp(colour, colours[3], Chance.Smooth(bright[0], bright[1], Vector2.Distance(new Vector2(x, z), middle)) * 0.5f);
        return edge.Length > 0 ? Vector3.Lerp(colour, colours[4], Chance.Smooth(-0.3f, -4, Height(x, z))) : colour;
    }

    /// <summary>Rings that grow outwards: fine where one stands, coarse in the distance.</summary>
    public void Build(SceneryCollector ground)
    {
        int last = -1;
        float radius = 0.12f;
        for (float step = radius; radius < reach; step *= growth, radius += step)
        {
            int ring = -1;
            for (int i = 0; i < around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                int vertex = AddVertex(ground, middle.X + cos * radius, middle.Y + sin * radius, 0.15f + radius * 0.01f);
                ring = ring < 0 ? vertex : ring;
            }

            for (int i = 0; i < around && last >= 0; i++)
            {
                int next = (i + 1) % around;
                ground.Triangle(last + i, ring + i, ring + next);
                ground.Triangle(last + i, ring + next, last + next);
            }

            last = ring;
        }
    }

    private int AddVertex(SceneryCollector ground, float x, float z, float step)
    {
        var normal = new Vector3(Height(x - step, z) - Height(x + step, z), 2 * step, Height(x, z - step) - Height(x, z + step));
        return ground.Add(new SceneryVertex(new Vector3(x, Height(x, z), z), Vector3.Normalize(normal), Colour(x, z),
            0.5f + OnPath(x, z) / 2));
    }
}
