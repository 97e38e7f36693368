using RuvAzor.Data;

namespace OrvikClient.Data;

public sealed class MapLayerParameters : PrefabParameters<MapLayerData>
{
    [Names(typeof(Sprite))]
    public string? icon { get; set; }

    /// <summary>Where the map's camera stands after a change to this layer: 0 near, 1 far.</summary>
    public float initialCameraK { get; set; } = 0.75f;
}
