namespace OrvikClient.Data;

/// <summary>Pictures that belong together and are found by the last part of their names, whatever its case.</summary>
public sealed class SpriteAtlas : IAsset
{
    [Names(typeof(Sprite))]
    public string[] spriteSheet { get; set; } = [];

    public string? Get(string? name) =>
        name.IsNullOrEmpty() ? null : Array.Find(spriteSheet, x => x[(x.LastIndexOf('/') + 1)..].Equals(name, StringComparison.OrdinalIgnoreCase));
}
