using OrvikClient.Helpers;

namespace OrvikClient.App;

/// <summary>Knows the light of a scene's sun, for those who take it over.</summary>
public sealed class SceneController : Singleton<SceneController>
{
    private readonly Light directionalLightSource;

    public Light DirectionalLightSource => directionalLightSource;
}
