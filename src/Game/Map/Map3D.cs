using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>The map's picture: ground, streets, houses.</summary>
public sealed class Map3D : Singleton<Map3D>
{
    public bool MapDisplayEnabled { get; set; }
}
