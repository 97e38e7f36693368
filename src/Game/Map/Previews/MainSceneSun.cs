using OrvikClient.App;

namespace OrvikClient.Map;

/// <summary>The sun of the main scene is out while a stage with lamps of its own is shown.</summary>
internal static class MainSceneSun
{
    /// <summary>To be called after the stage has gone.</summary>
    public static void SetShining(bool isShining)
    {
        SceneController.S?.DirectionalLightSource.Owner.SetActive(isShining);
        if (isShining)
            MapEnvironmentController.S?.UpdateLight();
    }
}
