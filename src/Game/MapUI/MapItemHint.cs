using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>The label over one thing of the map.</summary>
public sealed class MapItemHint : Component
{
    /// <summary>Shows a thing and follows it.</summary>
    public void SetData(MapItemInfo info, Node linkedTransform)
    {
    }

    public void UpdateView(MapItemInfo? info)
    {
    }
}
