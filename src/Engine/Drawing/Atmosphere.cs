namespace SceneEngine;

/// <summary>The air and the light from everywhere of a scene; it holds for all while its object is active.</summary>
public sealed class Atmosphere : Component
{
    private static readonly Sky Usual = new();

    /// <summary>What there was before.</summary>
    [NotCopied]
    private (Sky Sky, Air Air) others = (Usual, default);

    [NotCopied]
    private (Sky? Sky, Air Air) own;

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
        others = (stage.Sky, Air.Of(stage));
        stage.Sky = new Sky
        {
            Top = SkyTop, Middle = SkyMiddle, Glow = Glow, Stars = Stars, Moon = Moon, ToMoon = Node.Forward,
        };
        (stage.Ambient, stage.FogColor, stage.FogStart, stage.FogEnd, stage.ShadowDistance) = (Ambient, FogColor, FogStart, FogEnd, ShadowDistance);
        own = (stage.Sky, Air.Of(stage));
    }

    /// <summary>What somebody else has changed meanwhile stays.</summary>
    protected internal override void OnDisable()
    {
        var stage = Engine.Stage;
        if (ReferenceEquals(stage.Sky, own.Sky))
            stage.Sky = others.Sky;
        if (Air.Of(stage) == own.Air)
            (stage.Ambient, stage.FogColor, stage.FogStart, stage.FogEnd, stage.ShadowDistance) = others.Air;
    }

    private readonly record struct Air(Color Ambient, Color FogColor, float FogStart, float FogEnd, float ShadowDistance)
    {
        public static Air Of(Stage stage) => new(stage.Ambient, stage.FogColor, stage.FogStart, stage.FogEnd, stage.ShadowDistance);
    }
}
