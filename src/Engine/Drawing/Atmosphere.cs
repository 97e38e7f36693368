namespace SceneEngine;

/// <summary>The air and the light from everywhere of a scene; it holds for all while its object is active.</summary>
public sealed class Atmosphere : Component
{
    public Color Ambient { get; set; } = new(0.6f, 0.62f, 0.86f);

    public Color FogColor { get; set; } = new(0.81f, 0.91f, 0.95f);

    public float FogStart { get; set; } = 1000;

    public float FogEnd { get; set; } = 2000;

    public float ShadowDistance { get; set; } = 75;

    protected internal override void OnEnable()
    {
        var stage = Engine.Stage;
        (stage.Ambient, stage.FogColor, stage.FogStart, stage.FogEnd, stage.ShadowDistance) = (Ambient, FogColor, FogStart, FogEnd, ShadowDistance);
    }
}
