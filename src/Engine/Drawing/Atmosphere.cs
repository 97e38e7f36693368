namespace SceneEngine;

/// <summary>The air and the light from everywhere of a scene; it holds for all while its object is active.</summary>
public sealed class Atmosphere : Component
{
    private static readonly Sky Usual = new();

    [NotCopied]
    private Sky? own;

    [NotCopied]
    private (Sky Sky, float ShadowDistance) before = (Usual, 0);

    public Color Ambient { get; set; } = new(0.6f, 0.62f, 0.86f);

    public Color FogColor { get; set; } = new(0.81f, 0.91f, 0.95f);

    public float FogStart { get; set; } = 1000;

    public float FogEnd { get; set; } = 2000;

    public float ShadowDistance { get; set; } = 75;

    public Color SkyTop { get; set; } = Usual.Top;

    public Color SkyMiddle { get; set; } = Usual.Middle;

    /// <summary>The air towards the light.</summary>
    public Color Glow { get; set; } = Usual.Glow;

    /// <summary>0 none, 1 a sky full of them.</summary>
    public float Stars { get; set; }

    /// <summary>Half its width in degrees; 0 for no moon. It stands where the node looks.</summary>
    public float Moon { get; set; }

    protected internal override void OnEnable()
    {
        var stage = Engine.Stage;
        before = (stage.Sky, stage.ShadowDistance);
        stage.Sky = own = new Sky
        {
            Top = SkyTop,
            Middle = SkyMiddle,
            Glow = Glow,
            Stars = Stars,
            Moon = Moon,
            ToMoon = Node.Forward,
        };
        (stage.Ambient, stage.FogColor, stage.FogStart, stage.FogEnd, stage.ShadowDistance) = (Ambient, FogColor, FogStart, FogEnd, ShadowDistance);
    }

    /// <summary>Sky and shadows are as before, unless another one has taken over. Whoever has lit the scene before does so again.</summary>
    protected internal override void OnDisable()
    {
        if (ReferenceEquals(Engine.Stage.Sky, own))
            (Engine.Stage.Sky, Engine.Stage.ShadowDistance) = before;
    }
}
