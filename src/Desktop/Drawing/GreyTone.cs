using SceneEngine;

namespace Desktop.Drawing;

/// <summary>How everything looks that doesn't stand out while <see cref="Stage.Grey"/> is on: cool and quiet, dark things darker.</summary>
internal static class GreyTone
{
    /// <summary>For shaders: <c>greyed(c)</c>.</summary>
    public const string Function = """
        uniform float grey;
        vec3 greyed(vec3 c) {
            return mix(c, mix(vec3(0.10, 0.09, 0.20), vec3(0.74, 0.76, 0.88), dot(c, vec3(0.30, 0.55, 0.15)) * 0.92), grey);
        }

        """;

    private static readonly Color Dark = new(0.10f, 0.09f, 0.20f);
    private static readonly Color Light = new(0.74f, 0.76f, 0.88f);

    /// <summary>The same for a colour that no shader changes.</summary>
    public static Color Apply(Color color, float grey) => grey <= 0
        ? color
        : Color.Lerp(color, Color.Lerp(Dark, Light, (color.R * 0.30f + color.G * 0.55f + color.B * 0.15f) * 0.92f) with { A = color.A }, grey);
}
