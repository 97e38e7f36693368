using System.Numerics;

namespace MapKit;

/// <summary>A street name lying on its road.</summary>
/// <param name="Text">The name in the language of the map.</param>
/// <param name="Middle">Metres east and south of the tile's north-west corner.</param>
/// <param name="Along">Direction of the road there.</param>
/// <param name="Length">Room for the text in metres.</param>
public sealed record StreetLabel(string Text, Vector2 Middle, Vector2 Along, float Length)
{
    /// <summary>Metres to both sides of the name where the street surely goes on.</summary>
    private const float Known = 60;

    /// <summary>Metres from the street to a place of the tile.</summary>
    public float DistanceTo((double East, double South) place)
    {
        var way = new Vector2((float)place.East, (float)place.South) - Middle;
        return (way - (Along * Math.Clamp(Vector2.Dot(way, Along), -Known, Known))).Length();
    }
}
