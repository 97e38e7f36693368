namespace SceneEngine;

/// <summary>What only someone who really draws can do for the game.</summary>
public interface IPainter
{
    /// <summary>Draws one camera at once.</summary>
    void Render(Camera camera, RenderTarget target);

    /// <summary>Lays the interface over a picture, as it was seen last.</summary>
    void AddInterface(RenderTarget target);

    /// <summary>Fills a picture with what the player saw last.</summary>
    void CopyScreen(RenderTarget target);

    /// <summary>Draws a picture into another one through a pass of a material.</summary>
    void Copy(Texture from, RenderTarget to, Material? material = null, int pass = 0);

    /// <summary>The pixels as they are now, in the order of <see cref="Texture.Pixels"/>.</summary>
    byte[] Read(RenderTarget target);
}
