using System.Numerics;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>
/// Draws soft lines round models: their shapes in a small picture, blurred and laid behind them. Only the part of the picture where they are is touched.
/// </summary>
internal sealed class OutlinePainter : IDisposable
{
    /// <summary>Pixels of the small picture's short side, so that lines are as thick in every window; it is at most half of what is seen.</summary>
    private const int MostPixels = 150;

    /// <summary>Clips take a model beyond its box by so much of its size.</summary>
    private const float Movement = 0.25f;

    /// <summary>Pixels of the small picture that the line reaches.</summary>
    private const int Softness = 3;

    /// <summary>The line is solid next to the model, where the blurred shape is half clear.</summary>
    private const float Strength = 2;

    private readonly GpuProgram soften = new(ScreenShaders.Vertex, ScreenShaders.Soften);
    private GpuTarget? shapes;
    private GpuTarget? blurred;

    /// <summary>The part with models in it, from -1 to 1 across the picture.</summary>
    private Vector2 min;
    private Vector2 max;

    public static bool IsOutlined(ModelRenderer model) => model.Outline.A > 0;

    /// <summary>Makes the small picture; false when there is nothing to draw.</summary>
    public bool Prepare(List<Renderer> seen, CameraView view, ModelPainter models, ScreenPainter screens)
    {
        (min, max) = (Vector2.One, -Vector2.One);
        foreach (var renderer in seen)
        {
            if (renderer is ModelRenderer model && IsOutlined(model))
                Include(model.Bounds, view);
        }

        if (min.X >= max.X || min.Y >= max.Y)
            return false;
        float scale = MathF.Min(0.5f, MostPixels / MathF.Min(view.Size.X, view.Size.Y));
        int width = Math.Max(1, (int)(view.Size.X * scale)), height = Math.Max(1, (int)(view.Size.Y * scale));
        if (shapes?.Width != width || shapes.Height != height)
        {
            DisposePictures();
            (shapes, blurred) = (new GpuTarget(width, height, hasDepth: false), new GpuTarget(width, height, hasDepth: false));
        }

        var soft = new Vector2(2 * Softness) / new Vector2(width, height);
        (min, max) = (Vector2.Max(min - soft, -Vector2.One), Vector2.Min(max + soft, Vector2.One));
        DrawShapes(seen, view, models);
        Blur(screens);
        return true;
    }

    /// <summary>Lays the lines over the bound target.</summary>
    public void Draw(Vector2 size, ScreenPainter screens)
    {
        Clip(size);
        screens.Overlay(blurred!.Picture, Strength);
        Rlgl.DisableScissorTest();
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        soften.Dispose();
        DisposePictures();
    }

    private void DisposePictures()
    {
        shapes?.Dispose();
        blurred?.Dispose();
    }

    /// <summary>Widens the part by a model's box.</summary>
    private void Include(Bounds box, CameraView view)
    {
        box = box.Grow(box.Size.Y * Movement);
        for (int i = 0; i < 8; i++)
        {
            var corner = new Vector4((i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y, (i & 4) == 0 ? box.Min.Z : box.Max.Z, 1);
            var seen = Vector4.Transform(corner, view.ToClip);
            if (seen.W <= 0)
            {
                (min, max) = (-Vector2.One, Vector2.One);
                return;
            }

            var place = new Vector2(seen.X, seen.Y) / seen.W;
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
    }

    private void DrawShapes(List<Renderer> seen, CameraView view, ModelPainter models)
    {
        shapes!.Begin();
        Gl.Clear(Gl.ColorBits);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        foreach (var renderer in seen)
        {
            if (renderer is ModelRenderer { Outline: var color } model && IsOutlined(model))
                models.DrawFlat(model, view, new Vector4(new Vector3(color.R, color.G, color.B) * color.A, color.A));
        }

        shapes.End();
    }

    /// <summary>In one go: where the processor draws, each further picture has it wait for the last one.</summary>
    private void Blur(ScreenPainter screens)
    {
        var size = new Vector2(blurred!.Width, blurred.Height);
        blurred.Begin();
        Gl.Clear(Gl.ColorBits);
        Clip(size);
        soften.Use();
        soften.Set("picture", 0, shapes!.Picture);
        soften.Set("stride", new Vector2(1.5f) / size);
        screens.Cover();
        Rlgl.DisableScissorTest();
        blurred.End();
    }

    /// <summary>Leaves all pixels outside of the part alone.</summary>
    private void Clip(Vector2 size)
    {
        Vector2 from = (min + Vector2.One) / 2 * size, to = (max + Vector2.One) / 2 * size;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)from.X, (int)from.Y, (int)MathF.Ceiling(to.X) - (int)from.X, (int)MathF.Ceiling(to.Y) - (int)from.Y);
    }
}
