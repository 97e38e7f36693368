using SceneEngine;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>
/// The canvas of the interface. It is a picture of its own over the 3D world and is painted anew only when something on it changed,
/// so a still interface costs next to nothing.
/// </summary>
internal sealed class InterfacePainter : IDisposable
{
    /// <summary>OpenGL's names of an ordinary texture and of eight bits a colour.</summary>
    private const uint Texture2D = 0x0DE1;
    private const uint Rgba8 = 0x8058;

    private readonly GRGlInterface functions = GRGlInterface.Create();
    private readonly GRContext context;
    private GpuTarget? layer;
    private SKSurface? surface;

    public InterfacePainter() => context = GRContext.CreateGl(functions);

    /// <summary>The painted picture, its colours multiplied by their alpha.</summary>
    public uint Picture => layer?.Picture ?? 0;

    /// <summary>Paints the whole canvas anew.</summary>
    public void Paint(int width, int height, Action<SKCanvas> paint)
    {
        context.ResetContext();
        if (layer == null || surface == null || layer.Width != width || layer.Height != height)
        {
            surface?.Dispose();
            layer?.Dispose();
            layer = new GpuTarget(width, height, hasDepth: false);
            surface = SKSurface.Create(context, Wrap(layer), GRSurfaceOrigin.BottomLeft, 0, SKColorType.Rgba8888);
        }

        surface.Canvas.Clear(SKColors.Transparent);
        paint(surface.Canvas);
        context.Flush();
        context.Submit(false);
        Gl.RestoreForRaylib(width, height);
    }

    /// <summary>What cameras have drawn, for the interface to show. It stays the same picture with each frame's content.</summary>
    public SKImage Show(GpuTarget target) => SKImage.FromTexture(context, Wrap(target), GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Premul);

    public void Dispose()
    {
        surface?.Dispose();
        layer?.Dispose();
        context.Dispose();
        functions.Dispose();
    }

    private static GRBackendTexture Wrap(GpuTarget target) => new(target.Width, target.Height, false, new GRGlTextureInfo(Texture2D, target.Picture, Rgba8));
}
