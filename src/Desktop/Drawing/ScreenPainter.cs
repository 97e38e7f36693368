using System.Numerics;
using Raylib_cs;
using SceneEngine;
using Material = SceneEngine.Material;

namespace Desktop.Drawing;

/// <summary>Fills the bound target: with the sky, or with another picture through the pass of a material.</summary>
internal sealed class ScreenPainter : IDisposable
{
    private const int PassAcross = 1;

    private readonly GpuProgram copy = new(ScreenShaders.Vertex, ScreenShaders.Copy);
    private readonly GpuProgram covered = new(ScreenShaders.Vertex, ScreenShaders.Covered);
    private readonly GpuProgram grey = new(ScreenShaders.Vertex, ScreenShaders.Grey);
    private readonly GpuProgram blur = new(ScreenShaders.Vertex, ScreenShaders.Blur);
    private readonly Dictionary<(bool HasMoon, bool HasStars), GpuProgram> skies = [];
    private readonly VertexArray cover = VertexArray.Load<Vector2>([new(-1, -1), new(3, -1), new(-1, 3)], [0, 1, 2], new VertexArray.Attribute(2, Gl.Float, false, 0));

    /// <summary>Fills what is still empty behind everything.</summary>
    public void DrawSky(CameraView view, StageLight light, Sky look, uint noise)
    {
        var kind = (look.Moon > 0, look.Stars > 0);
        if (!skies.TryGetValue(kind, out var sky))
            skies[kind] = sky = new GpuProgram(ScreenShaders.Vertex, ScreenShaders.Sky(look.Moon > 0, look.Stars > 0));
        sky.Use();
        sky.Set("noise", 0, noise);
        sky.Set("forward", view.Forward);
        sky.Set("right", view.Right * view.Reach.X);
        sky.Set("up", view.Up * view.Reach.Y);
        sky.Set("top", StageLight.Rgb(look.Top));
        sky.Set("middle", StageLight.Rgb(look.Middle));
        sky.Set("fog", light.Fog);
        sky.Set("fogGlow", light.FogGlow);
        sky.Set("toGlow", light.ToGlow);
        sky.Set("toMoon", look.ToMoon);
        sky.Set("moon", look.Moon * Rotation.ToRadians);
        sky.Set("stars", look.Stars);
        sky.Set("grey", light.Grey);
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        Cover();
        Rlgl.EnableDepthMask();
    }

    /// <summary>Draws one triangle over the whole target with whatever shader is set.</summary>
    public void Cover() => cover.Draw();

    /// <summary>Puts a picture over everything.</summary>
    public void Draw(uint picture, Vector2 size, Material? material = null, int pass = 0)
    {
        var program = copy;
        if (material?.Shader == Shaders.Grey)
        {
            program = grey;
            program.Use();
            program.Set("grey", material.GetFloat("_Grey"));
        }
        else if (material?.Shader == Shaders.Blur)
        {
            program = blur;
            program.Use();
            program.Set("stride", (pass == PassAcross ? Vector2.UnitX : Vector2.UnitY) * material.GetFloat("_Radius") / size);
        }

        var tint = material?.Color ?? SceneEngine.Color.White;
        program.Use();
        program.Set("tint", new Vector4(tint.R, tint.G, tint.B, tint.A));
        program.Set("picture", 0, picture);
        CoverAll();
    }

    /// <summary>Shows the world and what lies over it, whose colours are multiplied by their alpha, in one go.</summary>
    public void Draw(uint world, uint? over, Vector2 size)
    {
        if (over is not { } picture)
        {
            Draw(world, size);
            return;
        }

        covered.Use();
        covered.Set("picture", 0, world);
        covered.Set("over", 1, picture);
        CoverAll();
    }

    /// <summary>Lays a picture over what is there; its colours are multiplied by their alpha.</summary>
    /// <param name="strength">More than 1 makes it less clear.</param>
    public void Overlay(uint picture, float strength = 1)
    {
        copy.Use();
        copy.Set("tint", new Vector4(strength));
        copy.Set("picture", 0, picture);
        Gl.Blend(Gl.One, Gl.OneMinusSourceAlpha);
        CoverAll(isClear: true);
    }

    public void Dispose()
    {
        cover.Dispose();
        foreach (var program in new[] { copy, covered, grey, blur }.Concat(skies.Values))
            program.Dispose();
    }

    private void CoverAll(bool isClear = false)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        if (isClear)
            Rlgl.EnableColorBlend();
        else
            Rlgl.DisableColorBlend();
        cover.Draw();
        Rlgl.EnableDepthMask();
        Rlgl.EnableDepthTest();
    }
}
