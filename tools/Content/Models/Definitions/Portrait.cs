using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>How a model is shown on its picture and on sheets; angles in degrees.</summary>
public sealed record Portrait(Vector3 SkyTop, Vector3 SkyBottom, float Yaw, float Pitch, float Roll)
{
    /// <summary>The clips that pictures may show.</summary>
    public static readonly IReadOnlyList<string> Clips = ["Attack", "Cast", "Ultimate", "Jump", "Walk", "Hurt", "Open", "Crack", "Idle"];

    public string Clip { get; init; } = Clips[^1];

    /// <summary>The place in the clip, 0 to 1.</summary>
    public float Moment { get; init; } = 0.1f;
}
