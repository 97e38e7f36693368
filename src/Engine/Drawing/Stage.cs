using System.Numerics;
using System.Runtime.InteropServices;

namespace SceneEngine;

/// <summary>
/// Everything there is to draw in the 3D world, kept up to date as components come and go. The window reads it each frame;
/// the order of the lists is that of joining, cameras are sorted by depth.
/// </summary>
public sealed class Stage
{
    /// <summary>Where things stand out, unless a scene wants it otherwise.</summary>
    public static readonly int HighliteLayers = Layers.Mask(Layers.Highlite, Layers.HighliteFX);

    private readonly List<Camera> cameras = [];
    private readonly List<DebugLine> debugLines = [];

    public IReadOnlyList<Camera> Cameras => cameras;

    public ReadOnlySpan<Renderer> Renderers => CollectionsMarshal.AsSpan(RendererList);

    public ReadOnlySpan<Light> Lights => CollectionsMarshal.AsSpan(LightList);

    /// <summary>The scene's own camera: the first one on an object named "MainCamera", else the first that draws on the screen.</summary>
    public Camera? MainCamera =>
        cameras.Find(x => x.Owner.Name == nameof(MainCamera)) ?? cameras.Find(x => x.Target == null && (x.Mask & ~Layers.Mask(Layers.UI)) != 0);

    public Color Ambient { get; set; } = new(0.6f, 0.62f, 0.86f);

    public Color FogColor { get; set; } = new(0.81f, 0.91f, 0.95f);

    /// <summary>Fog begins here and is thickest at <see cref="FogEnd"/>, in units from the camera.</summary>
    public float FogStart { get; set; } = 1000;

    public float FogEnd { get; set; } = 2000;

    public float ShadowDistance { get; set; } = 75;

    public Sky Sky { get; set; } = new();

    /// <summary>1 takes the colours of everything that isn't on one of the <see cref="ColorLayers"/>.</summary>
    public float Grey { get; set; }

    /// <summary>A mask of those layers that keep their colours.</summary>
    public int ColorLayers { get; set; } = HighliteLayers;

    /// <summary>Lines for one frame, drawn over everything.</summary>
    public IReadOnlyList<DebugLine> DebugLines => debugLines;

    /// <summary>Draws on demand; none without a window.</summary>
    public IPainter? Painter { get; set; }

    internal List<Renderer> RendererList { get; } = [];

    internal List<Light> LightList { get; } = [];

    public void DrawLine(Vector3 start, Vector3 end, Color color) => debugLines.Add(new DebugLine(start, end, color));

    internal void EndFrame() => debugLines.Clear();

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
        SortCameras();
    }

    internal void Remove(Camera camera) => cameras.Remove(camera);

    /// <summary>Keeps the order of joining among equals.</summary>
    internal void SortCameras()
    {
        for (int i = 1; i < cameras.Count; i++)
        {
            for (int k = i; k > 0 && cameras[k - 1].Depth > cameras[k].Depth; k--)
                (cameras[k - 1], cameras[k]) = (cameras[k], cameras[k - 1]);
        }
    }
}
