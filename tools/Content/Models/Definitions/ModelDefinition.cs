using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>
/// A model as it is written down: a skeleton, shapes on it, paint, a face. Right-handed as one draws it: y up, the model looks to +z,
/// its left side is at +x.
/// </summary>
public sealed class ModelDefinition
{
    /// <summary>The resource's name: folder and model.</summary>
    public required string Name { get; init; }

    public required BodyPlan Plan { get; init; }

    public required Portrait Portrait { get; init; }

    public Vector2 Shadow { get; init; }

    public List<Joint> Joints { get; } = [];

    public List<Part> Parts { get; } = [];

    public List<Decal> Decals { get; } = [];

    public List<NamedPoint> Points { get; } = [];

    public int FindJoint(string name) => Joints.FindIndex(x => x.Name == name);

    /// <summary>Signed distance to the nearest surface of all parts that are seen in a stage.</summary>
    public float Distance(Vector3 p, int stage = 0)
    {
        float d = Part.Far;
        foreach (var part in Parts)
        {
            if ((part.Stage == 0 || stage == 0 || part.Stage == stage) && part.LeastDistance(p) < d)
                d = MathF.Min(d, part.Distance(p));
        }

        return d;
    }
}
