namespace SceneEngine;

/// <summary>A picture that cameras draw into; it can be shown like any other texture.</summary>
public sealed class RenderTarget(string name, int width, int height, bool hasDepth = true) : Texture(name, width, height), IDisposable
{
    public bool HasDepth { get; } = hasDepth;

    /// <summary>Nobody needs it any more; whoever drew it frees its memory.</summary>
    public bool IsReleased { get; private set; }

    public void Dispose() => IsReleased = true;
}
