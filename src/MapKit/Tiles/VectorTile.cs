namespace MapKit;

/// <summary>A decoded map tile.</summary>
public sealed class VectorTile(IReadOnlyList<TileLayer> layers)
{
    public static VectorTile Empty { get; } = new([]);

    public IReadOnlyList<TileLayer> Layers => layers;

    public TileLayer? this[string name] => layers.FirstOrDefault(x => x.Name == name);
}
