using OrvikClient.Data;

namespace OrvikClient.Map;

/// <summary>Rings that spread where the player tapped, or where he walks to.</summary>
public sealed class MapClickView : Component
{
    private readonly MapClickPreset preset;
    private readonly bool autoDestroy = true;

    private GroundWave[] waves = [];

    /// <summary>Where the rings are drawn; set before <see cref="Play"/>.</summary>
    [NotCopied]
    public MapRenderLayer? RenderLayer { get; set; }

    public void Play()
    {
        if (RenderLayer is not { } layer || preset.waveSettings.Length == 0)
            return;
        layer.OnRender -= Draw;
        layer.OnRender += Draw;
        waves = [.. preset.waveSettings.Select(x => new GroundWave(x, overlaps: false))];
    }

    protected override void OnLateUpdate()
    {
        if (RenderLayer is not { } layer || waves.Length == 0)
            return;
        bool hasChanged = false, isActive = false;
        foreach (var wave in waves)
        {
            hasChanged |= wave.Update(Frame.Delta);
            isActive |= wave.IsActive;
        }

        if (hasChanged)
            layer.InvalidateMesh();
        if (!isActive && autoDestroy)
            Owner.Destroy();
    }

    protected override void OnDisable()
    {
        if (RenderLayer is not { } layer)
            return;
        layer.OnRender -= Draw;
        layer.InvalidateMesh();
        RenderLayer = null;
    }

    private void Draw(MapRenderLayer layer)
    {
        foreach (var wave in waves)
            wave.Draw(layer, Node.Position, preset.radius, preset.segCount);
    }
}
