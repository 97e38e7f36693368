using System.Numerics;
using SceneEngine.Models;
using static ContentTool.Models.Pictures.Shading;

namespace ContentTool.Models.Pictures;

/// <summary>
/// The soft toon light of the game's own shader: two tones with a warm border, violet creases, a rim from the sky, a highlight.
/// Light comes from the upper left.
/// </summary>
public sealed class BodyShader(Vector3 eye, Vector3 sky, float modelHeight, float glow)
{
    private static readonly Vector3 Sun = Vector3.Normalize(new Vector3(-0.45f, 0.75f, 0.55f));

    /// <summary>What a pixel knows of the surface; <see cref="Softness"/> is how much the two paint distances change to the next pixel.</summary>
    public readonly record struct Point(Vector3 Position, Vector3 Normal, Vector3 Paint, Vector2 Softness, float Shade, float RestHeight);

    public Vector3 Shade(MaterialData material, in Point p)
    {
        var normal = Vector3.Normalize(p.Normal);
        var toEye = Vector3.Normalize(eye - p.Position);
        float facing = Math.Clamp(Vector3.Dot(normal, toEye), 0, 1);
        if (material.Glows)
        {
            var light = Mix(material.Base, material.Light, Smoothstep(0.25f, 0.95f, MathF.Pow(facing, 1.3f)));
            return Mix(light, material.Dark, Math.Clamp(p.Paint.Z, 0, 1)) * (1 + 0.12f * glow);
        }

        var paint = Painted(material, p);
        float sun = Vector3.Dot(normal, Sun) * 0.5f + 0.5f, lit = Smoothstep(0.4f, 0.62f, sun * float.Lerp(0.72f, 1, p.Shade));
        float luma = Luma(paint);
        var strong = Vector3.Clamp(Mix(new Vector3(luma), paint, 1.18f), Vector3.Zero, Vector3.One);
        var shadow = strong * Mix(new Vector3(0.66f, 0.58f, 0.78f), new Vector3(0.7f, 0.7f, 0.92f), Smoothstep(0.7f, 0.95f, luma)) + new Vector3(0.015f, 0, 0.04f);
        var colour = Mix(shadow, paint, lit) + paint * new Vector3(0.22f, 0.07f, 0.02f) * (lit * (1 - lit) * 1.6f);
        colour *= Mix(new Vector3(0.5f, 0.42f, 0.62f), Vector3.One, Smoothstep(0, 0.85f, p.Shade));
        colour += paint * (0.1f * Smoothstep(0.72f, 1, sun)) + sky * paint * (0.16f * MathF.Max(-normal.Y, 0));
        float rim = Smoothstep(0.6f, 0.86f, 1 - facing) * Smoothstep(-0.15f, 0.75f, normal.Y * 0.55f + normal.X * 0.55f + 0.1f);
        colour = Mix(colour, Mix(paint, Vector3.One, 0.62f) * Mix(Vector3.One, sky, 0.35f), rim * 0.62f * p.Shade);
        float shine = MathF.Pow(MathF.Max(Vector3.Dot(normal, Vector3.Normalize(Sun + toEye)), 0), float.Lerp(18, 90, material.Gloss));
        colour += new Vector3(1, 0.97f, 0.92f) * (Smoothstep(0.35f, 0.75f, shine) * material.Gloss * 0.75f);
        return colour + material.Light * (glow * 0.12f);
    }

    /// <summary>The line around the body: a dark tone of each part's own colour, never black.</summary>
    public Vector3 Outline(MaterialData material, in Point p)
    {
        var paint = Painted(material, p);
        return material.Glows ? material.Base * new Vector3(0.72f, 0.45f, 0.45f) : paint * paint * 0.42f + new Vector3(0.035f, 0.01f, 0.06f);
    }

    private Vector3 Painted(MaterialData material, in Point p)
    {
        float light = p.Softness.X * 0.8f + 0.002f, dark = p.Softness.Y * 0.8f + 0.0015f;
        var colour = material.Base * Mix(new Vector3(0.9f, 0.88f, 0.98f), new Vector3(1.04f), Math.Clamp(p.RestHeight / modelHeight, 0, 1));
        colour = Mix(colour, material.End, Math.Clamp(p.Paint.Z, 0, 1));
        colour = Mix(colour, material.Light, Smoothstep(-light, light, p.Paint.X));
        return Mix(colour, material.Dark, Smoothstep(-dark, dark, p.Paint.Y));
    }
}
