namespace OrvikClient.UI.Core;

/// <summary>Lets a finger wander further on screens with small pixels before it counts as a drag.</summary>
public sealed class DragThresholdUtil : Component
{
    private static readonly LogCat Log = new("UI");

    private readonly float mediumSizedScreenDevicesDPI = 160;

    protected override void OnStart()
    {
        var pointer = Engine.Interface.Pointer;
        float threshold = pointer.DragThreshold;
        pointer.DragThreshold = MathF.Max(threshold, (int)(Engine.Screen.Dpi * threshold / mediumSizedScreenDevicesDPI));
        Log.Log($">>> Pixel drag threshold: {pointer.DragThreshold}");
    }
}
