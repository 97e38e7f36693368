namespace OrvikClient.Gallery;

/// <summary>A round of grass with a trodden place in the middle: something for creatures to stand on and throw shadows at.</summary>
public sealed class Meadow : Component
{
    private const int Segments = 120;

    private static readonly Color Dark = new(0.30f, 0.65f, 0.33f);
    private static readonly Color Green = new(0.42f, 0.75f, 0.29f);
    private static readonly Color Light = new(0.62f, 0.86f, 0.35f);
    private static readonly Color Tips = new(0.85f, 0.96f, 0.53f);

    /// <summary>Where the grass begins.</summary>
    public float Clearing { get; set; } = 4;

    public float Radius { get; set; } = 60;

    public int Tufts { get; set; } = 5000;

    protected override void OnCreate()
    {
        Show("ground", Shaders.Ground, MakeGround());
        Show("grass", Shaders.Scenery, MakeGrass()).CastsShadows = false;
    }

    private static Color GrassAt(float x, float z)
    {
        var color = Color.Lerp(Green, Light, (Noise.At(x * 0.5f, z * 0.5f) - 0.35f) * 3);
        return Color.Lerp(color, Dark, (Noise.At(x * 0.17f + 9, z * 0.17f) - 0.5f) * 2.4f);
    }

    private MeshRenderer Show(string name, Shader shader, Mesh mesh)
    {
        var shown = new SceneObject(name, Node).AddComponent<MeshRenderer>();
        (shown.Mesh, shown.SharedMaterial) = (mesh, new Material(shader));
        return shown;
    }

    /// <summary>Rings that grow outwards: fine where one stands, coarse in the distance.</summary>
    private Mesh MakeGround()
    {
        var places = new List<Vector3>();
        var colors = new List<uint>();
        var triangles = new List<ushort>();
        float step = 0.15f;
        for (float radius = 0; radius < Radius && places.Count < Mesh.MostVertices - Segments; radius += step, step *= 1.06f)
        {
            int ring = places.Count;
            for (int i = 0; i < Segments; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Segments);
                float x = cos * radius, z = sin * radius;
                places.Add(new Vector3(x, Hills(radius, x, z), z));
                float inside = Math.Clamp((Clearing - radius) * 0.6f + Noise.At(x * 0.9f, z * 0.9f) - 0.5f, -1, 1);
                colors.Add((GrassAt(x, z) with { A = 0.5f + inside / 2 }).ToRgba8());
                if (ring == 0)
                    continue;
                int next = (i + 1) % Segments, inner = ring - Segments;
                foreach (int corner in new[] { inner + i, ring + i, ring + next, inner + i, ring + next, inner + next })
                    triangles.Add((ushort)corner);
            }
        }

        var mesh = new Mesh();
        mesh.Set(places.ToArray(), triangles.ToArray(), colors.ToArray());
        return mesh;
    }

    private float Hills(float radius, float x, float z) => Math.Max(0, radius - Clearing * 3) * 0.14f * Noise.At(x * 0.06f, z * 0.06f);

    /// <summary>Tufts of a few blades. They have the ground's colour at their roots, so they melt into it.</summary>
    private Mesh MakeGrass()
    {
        var (places, normals, sways, colors, triangles) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>(), new List<uint>(), new List<ushort>());
        var luck = Engine.Luck;
        float Between(float low, float high) => low + (high - low) * luck.NextSingle();
        for (int tuft = 0; tuft < Tufts && places.Count < Mesh.MostVertices - 25; tuft++)
        {
            float radius = Clearing + 22 * MathF.Pow(luck.NextSingle(), 1.5f), around = Between(0, MathF.Tau);
            float x = MathF.Cos(around) * radius, z = MathF.Sin(around) * radius, tall = Between(0.1f, 0.3f);
            var root = GrassAt(x, z);
            for (int blade = 0; blade < 4; blade++)
            {
                float lean = Between(0, MathF.Tau), height = tall * Between(0.6f, 1.15f);
                var foot = new Vector3(x + Between(-0.08f, 0.08f), Hills(radius, x, z) - 0.01f, z + Between(-0.08f, 0.08f));
                var side = new Vector3(1, 0, Between(-0.5f, 0.5f)) * (0.022f + 0.05f * tall);
                var bent = new Vector3(MathF.Cos(lean), 0, MathF.Sin(lean)) * (height * 0.38f);
                int first = places.Count;
                foreach (var (place, share) in new[] { (foot - side, 0f), (foot + side, 0f), (foot + bent + new Vector3(0, height, 0), 1f) })
                {
                    places.Add(place);
                    normals.Add(Vector3.Normalize(new Vector3(bent.X, 1, bent.Z - 0.25f)));
                    sways.Add(new Vector2(share * height * 1.4f, 0));
                    colors.Add((Color.Lerp(root * 0.9f, Tips, share * 0.7f) with { A = 0.8f + 0.2f * share }).ToRgba8());
                }

                // Seen from both sides.
                foreach (int corner in new[] { 0, 1, 2, 1, 0, 2 })
                    triangles.Add((ushort)(first + corner));
            }
        }

        var mesh = new Mesh();
        mesh.Set(
            places.ToArray(), triangles.ToArray(), colors.ToArray(), normals.ToArray(), sways.ToArray());
        return mesh;
    }
}
