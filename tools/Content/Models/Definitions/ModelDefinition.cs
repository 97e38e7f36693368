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

    /// <summary>Sinks down instead of falling on its side when beaten, by this much: for wide heads and shells.</summary>
    public float Flop { get; init; }

    public List<Joint> Joints { get; } = [];

    public List<Part> Parts { get; } = [];

    public List<Decal> Decals { get; } = [];

    public List<NamedPoint> Points { get; } = [];

    public int FindJoint(string name) => Joints.FindIndex(x => x.Name == name);

    /// <summary>Signed distance to the nearest surface of all parts.</summary>
    public float Distance(Vector3 p)
    {
        float d = Part.Far;
        foreach (var part in Parts)
        {
            if (part.LeastDistance(p) < d)
                d = MathF.Min(d, part.Distance(p));
        }

        return d;
    }
}
