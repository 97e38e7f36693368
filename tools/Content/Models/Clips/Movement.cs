using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>A clip as it is thought up: what the model does at every <c>t</c> from 0 to 1.</summary>
public sealed record Movement(string Name, float Seconds, ClipWrap Wrap, Action<PoseSketch, float> Draw)
{
    /// <summary>When the blow lands, from 0 to 1; none below 0.</summary>
    public float EventTime { get; init; } = -1;

    /// <summary>The ground keeps the body up; only what hangs under a camera has none.</summary>
    public bool Grounded { get; init; } = true;

    /// <summary>Units per second that the feet walk.</summary>
    public float Speed { get; init; }
}
