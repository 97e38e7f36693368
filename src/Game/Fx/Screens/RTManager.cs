using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>Takes pictures of what the player sees. Without a window there is nothing to see, and the pictures stay empty.</summary>
public sealed class RTManager : Singleton<RTManager>
{
    private readonly float blurInterpolation = 1;
    private readonly int blurIterations = 1;

    /// <summary>How much smaller than the screen a blurred picture is.</summary>
    private readonly int blurScale = 4;

    [NotCopied]
    private readonly Material blurMaterial = new(Shaders.Blur);

    private RenderTarget? fullscreenRT;

    private static IPainter? Painter => Engine.Stage.Painter;

    /// <summary>A target as large as the screen; the same one until the screen changes.</summary>
    public RenderTarget GetFullScreenTarget()
    {
        var (width, height) = (Engine.Screen.Width, Engine.Screen.Height);
        if (fullscreenRT?.Width == width && fullscreenRT.Height == height)
            return fullscreenRT;
        fullscreenRT?.Dispose();
        return fullscreenRT = new RenderTarget("fullscreen", width, height);
    }

    public RenderTarget LockRT(int w, int h, int bpp) => new("locked", w, h, hasDepth: bpp > 0);

    public void FreeRT(RenderTarget rt) => rt.Dispose();

    /// <summary>Draws every camera that draws on the screen, and the interface over them.</summary>
    public void RenderCameras(RenderTarget rt)
    {
        foreach (var camera in Engine.Stage.Cameras.Where(x => x.Target == null).ToArray())
            Painter?.Render(camera, rt);
        Painter?.AddInterface(rt);
    }

    public RenderTarget RenderCameras()
    {
        var target = GetFullScreenTarget();
        RenderCameras(target);
        return target;
    }

    public Texture MakeScreenShot() => Read(RenderCameras(), null);

    /// <summary>Fills a small picture of the screen, and makes it first when there is none.</summary>
    public void MakeBlurredScreenShot(ref Texture? result)
    {
        if (Painter == null)
            return;
        using var target = new RenderTarget("blurred", Math.Max(1, Engine.Screen.Width / blurScale), Math.Max(1, Engine.Screen.Height / blurScale));
        Painter.CopyScreen(target);
        Blur(target);
        result = Read(target, result);
    }

    public void Blur(RenderTarget rt)
    {
        using var half = new RenderTarget("half blurred", rt.Width, rt.Height, hasDepth: false);
        for (int i = 0; i < blurIterations; i++)
        {
            blurMaterial.Set("_Radius", blurInterpolation * (i + 1));
            Painter?.Copy(rt, half, blurMaterial, 1);
            Painter?.Copy(half, rt, blurMaterial, 2);
        }
    }

    /// <summary>Shrinks a picture until it fits, without distorting it; a smaller one stays as it is.</summary>
    public void ResizeImage(Texture src, Vector2 maxSize)
    {
        float scale = Math.Min(1, Math.Min(maxSize.X / src.Width, maxSize.Y / src.Height));
        if (scale < 1)
            src.Resize(Math.Max(1, (int)(src.Width * scale)), Math.Max(1, (int)(src.Height * scale)));
    }

    protected override void OnDestroy()
    {
        fullscreenRT?.Dispose();
        base.OnDestroy();
    }

    private static Texture Read(RenderTarget from, Texture? to)
    {
        byte[] pixels = Painter?.Read(from) ?? new byte[from.Width * from.Height * 4];
        for (int i = 3; i < pixels.Length; i += 4)
            pixels[i] = byte.MaxValue;
        to ??= new Texture("screen", from.Width, from.Height, pixels);
        to.SetPixels(from.Width, from.Height, pixels);
        return to;
    }
}
