using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>A picture that can be drawn into and then be drawn itself. With samples its edges are smooth.</summary>
internal sealed class GpuTarget : IDisposable
{
    private readonly uint smooth;
    private readonly uint smoothColors;
    private readonly uint smoothDepth;

    /// <param name="keepsDepth">The depth can be read like a picture afterwards.</param>
    public GpuTarget(int width, int height, bool hasDepth = true, int samples = 0, bool keepsDepth = false)
    {
        (Width, Height) = (width, height);
        unsafe
        {
            Picture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        }

        const int MinFilter = 0x2801, MagFilter = 0x2800, WrapAcross = 0x2802, WrapUp = 0x2803, Clamp = 0x812F;
        Rlgl.TextureParameters(Picture, MinFilter, Gl.Linear);
        Rlgl.TextureParameters(Picture, MagFilter, Gl.Linear);
        Rlgl.TextureParameters(Picture, WrapAcross, Clamp);
        Rlgl.TextureParameters(Picture, WrapUp, Clamp);
        Framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(Framebuffer, Picture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (samples > 0)
        {
            smooth = Rlgl.LoadFramebuffer();
            smoothColors = Gl.LoadSamples(width, height, samples, isDepth: false);
            smoothDepth = Gl.LoadSamples(width, height, samples, isDepth: true);
            Rlgl.FramebufferAttach(smooth, smoothColors, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Renderbuffer, 0);
            Rlgl.FramebufferAttach(smooth, smoothDepth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }
        else if (hasDepth)
        {
            Depth = Rlgl.LoadTextureDepth(width, height, !keepsDepth);
            Rlgl.FramebufferAttach(
                Framebuffer, Depth, FramebufferAttachType.Depth, keepsDepth ? FramebufferAttachTextureType.Texture2D : FramebufferAttachTextureType.Renderbuffer, 0);
        }
    }

    /// <summary>The window itself.</summary>
    private GpuTarget(Screen screen) => (Width, Height) = (screen.Width, screen.Height);

    public int Width { get; }

    public int Height { get; }

    /// <summary>The texture; complete after <see cref="End"/>.</summary>
    public uint Picture { get; }

    public uint Depth { get; }

    private uint Framebuffer { get; }

    public static GpuTarget Of(Screen screen) => new(screen);

    public void Begin()
    {
        Rlgl.EnableFramebuffer(smooth != 0 ? smooth : Framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    public void End()
    {
        if (smooth != 0)
            Gl.Copy(smooth, Framebuffer, Width, Height);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>Rows from the top down.</summary>
    public byte[] Read()
    {
        Rlgl.EnableFramebuffer(Framebuffer);
        byte[] pixels = Gl.ReadPixels(Width, Height);
        Rlgl.DisableFramebuffer();
        return GpuTexture.Flip(pixels, Width);
    }

    public void Dispose()
    {
        // raylib frees the depth that is attached to a framebuffer together with it.
        Rlgl.UnloadFramebuffer(Framebuffer);
        Rlgl.UnloadTexture(Picture);
        if (smooth == 0)
            return;
        Rlgl.UnloadFramebuffer(smooth);
        Gl.UnloadSamples(smoothColors);
    }
}
