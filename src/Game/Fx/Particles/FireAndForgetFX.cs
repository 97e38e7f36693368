namespace OrvikClient.Fx;

/// <summary>Plays one effect wherever it is asked to.</summary>
public sealed class FireAndForgetFX : Component
{
    private readonly Node fxRoot = null!;
    private readonly ParticleFx particleFXPrefab = null!;

    public void Play(Vector3 pos, Action? onCompleteCallback = null)
    {
        var fx = ParticleFx.CloneAndPlaySingle(particleFXPrefab, fxRoot, pos, Quaternion.Identity);
        if (fx == null)
            return;
        fx.OnComplete += x =>
        {
            ParticleFx.Kill(x);
            onCompleteCallback?.Invoke();
        };
    }
}
