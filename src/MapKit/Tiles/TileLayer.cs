namespace MapKit;

/// <summary>A named group of features; <paramref name="Extent"/> units make one tile edge.</summary>
public sealed record TileLayer(string Name, int Extent, IReadOnlyList<TileFeature> Features);
