using OrvikClient.Helpers;

namespace OrvikClient.MapUI;

/// <summary>The labels over the map's things.</summary>
public sealed class MapItemsHintManager : Singleton<MapItemsHintManager>
{
    /// <summary>None is seen while the player looks at one thing.</summary>
    public bool AllowHints { get; set; } = true;

    /// <summary>None until there are hints.</summary>
    public MapItemHint? CreateHint() => null;

    public MapPetHint? CreatePetHint() => null;

    public void RemoveHint(MapItemHint hint)
    {
    }
}
