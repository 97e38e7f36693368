/*
 * Names a portal's scene object; its map scale is 1 unless set.
 */
using RuvAzor.Data;

namespace OrvikClient.Data;

public sealed class PortalParameters : PrefabParameters<PortalData>
{
    [Names(typeof(SceneObject))]
    public string? portalPrefab { get; set; }

    public float mapScale { get; set; } = 1;
}
