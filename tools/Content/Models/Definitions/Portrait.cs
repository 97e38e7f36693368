using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>How a model is shown on its picture and on sheets; angles in degrees.</summary>
public sealed record Portrait(Vector3 SkyTop, Vector3 SkyBottom, float Yaw, float Pitch, float Roll)
{
    /// <summary>The clip and its place (0 to 1) that the picture shows.</summary>
    public float Moment { get; init; } = 0.1f;
}
