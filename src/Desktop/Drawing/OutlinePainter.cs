using System.Numerics;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>
/// Draws soft lines round models: their shapes in a small picture, blurred and laid behind all models. Over whoever hides one of them its
/// shape would be a blot. Only the parts of the picture with such models in them are touched.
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
    private readonly List<ModelRenderer> outlined = [];
    private readonly PictureParts parts = new();
    private GpuTarget? shapes;
    private GpuTarget? blurred;

    /// <summary>Makes the small picture for a view that is about to be drawn.</summary>
    public void Prepare(ReadOnlySpan<Renderer> all, CameraView view, ModelPainter models, ScreenPainter screens)
    {
        float scale = MathF.Min(0.5f, MostPixels / MathF.Min(view.Size.X, view.Size.Y));
        int width = Math.Max(1, (int)(view.Size.X * scale)), height = Math.Max(1, (int)(view.Size.Y * scale));
        outlined.Clear();
        parts.Clear();
        foreach (var renderer in all)
        {
            if (renderer is ModelRenderer { Outline.A: > 0 } model && view.Sees(model))
                Add(model, view, new Vector2(2 * Softness) / new Vector2(width, height));
        }

        parts.Cut();
        if (parts.All.IsEmpty)
            return;
        if (shapes?.Width != width || shapes.Height != height)
        {
            DisposePictures();
            (shapes, blurred) = (new GpuTarget(width, height, hasDepth: false), new GpuTarget(width, height, hasDepth: false));
        }

        DrawShapes(view, models);
        Blur(screens);
    }

    /// <summary>Lays the lines over the bound target, before any model is drawn there.</summary>
    public void Draw(Vector2 size, ScreenPainter screens)
    {
        Rlgl.EnableScissorTest();
        foreach (var part in parts.All)
        {
            Clip(part, size);
            screens.Overlay(blurred!.Picture, Strength);
        }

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

    private void Add(ModelRenderer model, CameraView view, Vector2 softness)
    {
        outlined.Add(model);
        var (min, max) = view.Frame(model.Bounds.Grow(model.Bounds.Size.Y * Movement));
        parts.Add(min - softness, max + softness);
    }

    private void DrawShapes(CameraView view, ModelPainter models)
    {
        shapes!.Begin();
        Gl.Clear(Gl.ColorBits);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        foreach (var model in outlined)
        {
            var color = model.Outline;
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
        soften.Use();
        soften.Set("picture", 0, shapes!.Picture);
        soften.Set("stride", new Vector2(1.5f) / size);
        Rlgl.EnableScissorTest();
        foreach (var part in parts.All)
        {
            Clip(part, size);
            screens.Cover();
        }

        Rlgl.DisableScissorTest();
        blurred.End();
    }

    /// <summary>Leaves all pixels outside of a part alone.</summary>
    private static void Clip((Vector2 Min, Vector2 Max) part, Vector2 size)
    {
        var (left, bottom) = PixelOf(part.Min, size);
        var (right, top) = PixelOf(part.Max, size);
        Rlgl.Scissor(left, bottom, right - left, top - bottom);
    }

    private static (int X, int Y) PixelOf(Vector2 place, Vector2 size)
    {
        var pixel = (place + Vector2.One) / 2 * size;
        return ((int)MathF.Round(pixel.X), (int)MathF.Round(pixel.Y));
    }
}
