using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>The map's camera and light.</summary>
public sealed class MapEnvironmentController : Singleton<MapEnvironmentController>
{
    /// <summary>Remembers where the camera looks, for the next time the map is there.</summary>
    public void SaveCameraAngle()
    {
    }
}
