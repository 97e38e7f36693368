using System.Numerics;

namespace MapKit;

/// <summary>A street name lying on its road.</summary>
/// <param name="Text">The name in the language of the map.</param>
/// <param name="Middle">Metres east and south of the tile's north-west corner.</param>
/// <param name="Along">Direction of the road there.</param>
/// <param name="Length">Room for the text in metres.</param>
public sealed record StreetLabel(string Text, Vector2 Middle, Vector2 Along, float Length);
