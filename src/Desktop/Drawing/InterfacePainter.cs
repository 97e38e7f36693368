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

    private readonly Interface shown;
    private readonly GRGlInterface functions = GRGlInterface.Create();
    private readonly GRContext context;
    private readonly List<SKImage> cameraPictures = [];
    private GpuTarget? layer;
    private SKSurface? surface;
    private int version;

    public InterfacePainter(Interface shown, TextureStore textures)
    {
        this.shown = shown;
        context = GRContext.CreateGl(functions);
        shown.PictureOf = x =>
        {
            var picture = SKImage.FromTexture(context, Wrap(textures.Of(x)), GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
            cameraPictures.Add(picture);
            return picture;
        };
        shown.SendPicture = x =>
        {
            using (x)
                return x.ToTextureImage(context, mipmapped: false, budgeted: false);
        };
    }

    /// <summary>OpenGL's number of the painted picture, whose colours are multiplied by their alpha; none without an interface.</summary>
    public uint? Picture => shown.Canvases.Count > 0 ? layer?.Picture : null;

    /// <summary>Paints what is there now, if it looks different from the last time.</summary>
    public void Update(int width, int height)
    {
        bool fits = layer != null && layer.Width == width && layer.Height == height;
        if (shown.Canvases.Count == 0 || (fits && version == shown.Version))
            return;
        version = shown.Version;
        context.ResetContext();
        if (!fits)
        {
            surface?.Dispose();
            layer?.Dispose();
            layer = new GpuTarget(width, height, hasDepth: false);
            surface = SKSurface.Create(context, Wrap(layer), GRSurfaceOrigin.BottomLeft, 0, SKColorType.Rgba8888);
        }

        surface!.Canvas.Clear(SKColors.Transparent);
        shown.Paint(surface.Canvas);

        // The first picture is the one with which the game begins.
        shown.WaitsForPictures = false;
        context.Flush();
        context.Submit(false);
        foreach (var picture in cameraPictures)
            picture.Dispose();
        cameraPictures.Clear();
        Gl.RestoreForRaylib(width, height);
    }

    public void Dispose()
    {
        shown.ForgetPictures();
        (shown.PictureOf, shown.SendPicture, shown.WaitsForPictures) = (static _ => null, static x => x, true);
        surface?.Dispose();
        layer?.Dispose();
        context.Dispose();
        functions.Dispose();
    }

    private static GRBackendTexture Wrap(GpuTarget target) => new(target.Width, target.Height, false, new GRGlTextureInfo(Texture2D, target.Picture, Rgba8));
}
