using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>Objects of the scene that belong to the ground world only.</summary>
public sealed class EnableInGroundMode : Component
{
    private readonly SceneObject[] enabledInGround = [];

    protected override void OnStart()
    {
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapLayerChanged += Show;
        Show(location.MapLayer);
    }

    protected override void OnDestroy() => MapLocationController.S?.OnMapLayerChanged -= Show;

    private void Show(MapLayerType mapLayer)
    {
        foreach (var shown in enabledInGround)
            shown.SetActive(mapLayer == MapLayerType.Ground);
    }
}
