namespace OrvikClient.Fx;

/// <summary>Burns a model away within some seconds, while sparks leave its surface.</summary>
public sealed class DissolveMeshFx : Component
{
    private const float NoTime = -1;
    private const float MostSparksASecond = 4000;

    private readonly ParticleFx? ps;

    /// <summary>Leaves the sparks as they are made, however much is left of the model.</summary>
    private readonly bool unUpdateFx;

    private readonly float dissolveTimeSec = 3;

    /// <summary>Seconds before it begins.</summary>
    private float weitDissolveTimeSec;

    [NotCopied]
    private readonly List<Material> fxMaterialInstances = [];

    private float timer = NoTime;
    private bool enableParticles;

    /// <summary>Nothing is left of it. Raised once a play.</summary>
    [field: NotCopied]
    public event Action? OnCompleted;

    /// <summary>What dissolves; set before <see cref="Play"/>.</summary>
    [NotCopied]
    public Renderer? Renderer { get; set; }

    /// <param name="particleScale">How large the model is; below 0 that is read from the model, and 0 means no sparks.</param>
    /// <param name="rateK">No sparks at 0.</param>
    public void Play(float particleScale, float rateK)
    {
        if (Renderer is not { } renderer)
            return;
        enableParticles = ps != null && particleScale != 0 && rateK > 0;
        Owner.SetActive(true);
        if (enableParticles)
        {
            float scale = particleScale < 0 ? renderer.Node.WorldScale.X : particleScale;
            foreach (var system in ps!.Particles)
            {
                system.Surface = renderer;
                system.Size = new RangeF(system.Size.min / scale, system.Size.max / scale);
            }

            ps.Play();
        }

        foreach (var material in renderer.Materials)
        {
            if (material.Has("_Burn"))
                fxMaterialInstances.Add(material);
            else
                material.Shader = Shaders.ClearFake;
        }

        timer = dissolveTimeSec;
        UpdateMaterial();
    }

    public void UpdateMaterial()
    {
        float gone = 1 - Math.Clamp(timer / dissolveTimeSec, 0, 1);
        if (enableParticles && !unUpdateFx)
        {
            foreach (var system in ps!.Particles)
                (system.MaxCount, system.Rate) = ((int)float.Lerp(30, 60, gone * gone), (int)((1 - gone) * MostSparksASecond));
        }

        foreach (var material in fxMaterialInstances)
            material.Set("_Burn", gone);
    }

    protected override void OnUpdate()
    {
        if (timer < 0)
            return;
        if (weitDissolveTimeSec > 0)
        {
            weitDissolveTimeSec -= Frame.Delta;
            return;
        }

        timer = Math.Max(0, timer - Frame.Delta);
        UpdateMaterial();
        if (timer > 0)
            return;
        (timer, Renderer) = (NoTime, null);
        var callback = OnCompleted;
        OnCompleted = null;
        callback?.Invoke();
    }
}
