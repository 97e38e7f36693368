/*
 * Holds a mine shaft's title colour, white unless set, and its asset names.
 */
namespace OrvikClient.Data;

public sealed class MineShaftParameters : IAsset
{
    public Color titleColor { get; set; } = Color.White;

    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    [Names(typeof(SceneObject))]
    public string? objectPrefab { get; set; }
}
