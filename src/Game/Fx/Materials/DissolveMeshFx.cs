namespace OrvikClient.Fx;

/// <summary>Burns away what a renderer shows.</summary>
public sealed class DissolveMeshFx : Component
{
    /// <summary>It has gone. Raised once a play.</summary>
    [field: NotCopied]
    public event Action? OnCompleted;

    /// <summary>What dissolves.</summary>
    [NotCopied]
    public Renderer? Renderer { get; set; }

    /// <param name="particleScale">How large the particles are; none at 0, as large as the renderer below 0.</param>
    /// <param name="rateK">No particles at 0 and below.</param>
    public void Play(float particleScale, float rateK)
    {
        OnCompleted?.Invoke();
        OnCompleted = null;
    }
}
