using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>Where the player is, and in which world.</summary>
public sealed class MapLocationController : Singleton<MapLocationController>
{
    public MapLayerType MapLayer { get; set; }

    public bool LocationUpdateEnabled { get; set; }

    public void UpdateMapMode()
    {
    }
}
