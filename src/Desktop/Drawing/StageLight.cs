using System.Numerics;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>The light and the air of a frame, as shaders want them.</summary>
internal sealed class StageLight
{
    /// <summary>So many lamps shine at once.</summary>
    public const int MostLamps = 6;

    /// <summary>Where the light comes from when a scene has none: the upper left, in front of who looks north.</summary>
    private static readonly Vector3 Usual = Vector3.Normalize(new Vector3(-0.45f, 0.75f, -0.55f));

    /// <param name="lampLayers">The layers whose lamps count.</param>
    public void Follow(Stage stage, int lampLayers = Layers.Everything)
    {
        Light? sun = null;
        LampCount = 0;
        foreach (var light in stage.Lights)
        {
            if (!light.IsLamp)
            {
                sun ??= light;
            }
            else if (LampCount < MostLamps && (lampLayers & Layers.Mask(light.Owner.Layer)) != 0)
            {
                Lamps[LampCount] = new Vector4(light.Node.Position, Math.Max(light.Reach, 0.01f));
                LampColors[LampCount++] = new Vector4(Rgb(light.Color) * light.Intensity, 1);
            }
        }

        ToSun = sun == null ? Usual : -sun.Node.Forward;
        Sun = sun == null ? Vector3.One : Rgb(sun.Color) * sun.Intensity;
        ShadowStrength = sun?.ShadowStrength ?? 1;
        Ambient = Rgb(stage.Ambient);
        Fog = Rgb(stage.FogColor);
        FogGlow = Rgb(stage.Sky.Glow);
        FogRange = new Vector2(stage.FogStart, Math.Max(stage.FogEnd, stage.FogStart + 0.01f));
    }

    public Vector3 ToSun { get; private set; }

    public Vector3 Sun { get; private set; }

    public float ShadowStrength { get; private set; }

    public Vector3 Ambient { get; private set; }

    public Vector3 Fog { get; private set; }

    public Vector2 FogRange { get; private set; }

    /// <summary>The air towards the light.</summary>
    public Vector3 FogGlow { get; private set; }

    /// <summary>The air is brightest where the light falls to: what stands lit before it is seen well.</summary>
    public Vector3 ToGlow => Vector3.Normalize(new Vector3(-ToSun.X * 0.5f, 0.16f, -ToSun.Z * 1.5f));

    /// <inheritdoc cref="GreyTone"/>
    public float Grey { get; set; }

    public int LampCount { get; private set; }

    /// <summary>Place and reach.</summary>
    public Vector4[] Lamps { get; } = new Vector4[MostLamps];

    public Vector4[] LampColors { get; } = new Vector4[MostLamps];

    /// <summary>The colour that rims take.</summary>
    public Vector3 Sky => Vector3.Lerp(Fog, Vector3.One, 0.3f);

    /// <summary>Creatures follow the colour of the light only half: they must stay themselves at night.</summary>
    public Vector3 Tint => Vector3.Min(Vector3.Lerp(Vector3.One, Sun, 0.5f), Vector3.One);

    public static Vector3 Rgb(SceneEngine.Color color) => new(color.R, color.G, color.B);
}
