/*
 * Names a clickable item's scene object; its map scale is 1 unless set.
 */
using RuvAzor.Data;

namespace OrvikClient.Data;

public sealed class ClickableItemParameters : PrefabParameters<ClickableItemData>
{
    [Names(typeof(SceneObject))]
    public string? clickableItemPrefab { get; set; }

    public float mapScale { get; set; } = 1;
}
