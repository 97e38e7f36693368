using SceneEngine;

namespace Desktop.Drawing;

/// <summary>The game's pictures on the graphics card, those included that cameras draw into.</summary>
internal sealed class TextureStore : IDisposable
{
    private readonly GpuStore<Texture, GpuTexture> pictures = new(static x => new GpuTexture(x), static x => x.Version);
    private readonly GpuStore<RenderTarget, GpuTarget> targets = new(static x => new GpuTarget(x.Width, x.Height, x.HasDepth), static _ => 0);
    private readonly Texture white = new("white", 1, 1, [255, 255, 255, 255]);

    /// <summary>OpenGL's number of a picture; white for none.</summary>
    public uint this[Texture? texture] => texture switch
    {
        RenderTarget target => targets[target].Picture,
        { HasPixels: true } => pictures[texture].Id,
        _ => pictures[white].Id,
    };

    public GpuTarget Of(RenderTarget target) => targets[target];

    public void EndFrame()
    {
        pictures.EndFrame();
        targets.EndFrame();
        targets.Free(static x => x.IsReleased);
    }

    public void Dispose()
    {
        pictures.Dispose();
        targets.Dispose();
    }
}
