/*
 * Holds the names of a chest's scene object and two icons, with a map scale of 1 unless set.
 */
using RuvAzor.Data;

namespace OrvikClient.Data;

public sealed class ChestParameters : PrefabParameters<ChestData>
{
    [Names(typeof(SceneObject))]
    public string? chestPrefab { get; set; }

    [Names(typeof(Sprite))]
    public string? icon { get; set; }

    [Names(typeof(Sprite))]
    public string? openIcon { get; set; }

    public float mapScale { get; set; } = 1;
}
