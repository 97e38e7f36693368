namespace OrvikClient.Map;

/// <summary>A word over a place on the map, to be read from everywhere.</summary>
public sealed class POIDebugObject : Component
{
    private readonly TextRenderer textMesh;

    public void SetText(string text) => textMesh.Text = text;

    protected override void OnLateUpdate()
    {
        if (MapEnvironmentController.S?.MainCamera is { } camera)
            textMesh.Node.Rotation = camera.Node.Rotation;
    }
}
