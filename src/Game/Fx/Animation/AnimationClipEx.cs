using SceneEngine.Models;

namespace OrvikClient.Fx;

/// <summary>A clip with a speed of its own.</summary>
public sealed record AnimationClipEx(ClipData? animClip, float speed = 1)
{
    public string Name => animClip?.Name ?? "";

    public float Speed => speed == 0 ? 1 : speed;

    /// <summary>Seconds that it takes at its speed.</summary>
    public float Length => (animClip?.Length ?? 0) / Speed;

    public override string ToString() => FormattableString.Invariant($"[{Name} x{Speed:0.00}]");
}
