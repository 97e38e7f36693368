using System.Numerics;

namespace MapKit;

/// <summary>
/// The colours and the light of the map. Tiles know only places in the palette, so another look is there with the next frame.
/// Colours are red, green and blue from 0 to 1; directions have x east, y up, z south.
/// </summary>
public sealed record MapLook
{
    /// <summary>One colour for every <see cref="Swatch"/>.</summary>
    public required IReadOnlyList<Vector3> Palette { get; init; }

    public required Vector3 SkyTop { get; init; }

    public required Vector3 SkyMiddle { get; init; }

    public required Vector3 SkyLow { get; init; }

    public required Vector3 Fog { get; init; }

    /// <summary>Metres from the eye where the fog begins.</summary>
    public required float FogStart { get; init; }

    /// <summary>Metres from the eye where nothing else is left.</summary>
    public required float FogEnd { get; init; }

    /// <summary>How thick mist lies on far ground, from 0 to 1.</summary>
    public float Mist { get; init; }

    public required Vector3 Sun { get; init; }

    public required Vector3 Ambient { get; init; }

    public required Vector3 ToLight { get; init; }

    /// <summary>What ground in the shade is multiplied with.</summary>
    public required Vector3 Shadow { get; init; }

    /// <summary>Colour of lit windows and lamps.</summary>
    public required Vector3 Glow { get; init; }

    /// <summary>How bright windows and lamps are, 0 by day.</summary>
    public float Lamps { get; init; }

    public required Vector3 NameInk { get; init; }

    public required Vector3 NameHalo { get; init; }

    public float Clouds { get; init; }

    public float Stars { get; init; }

    public Vector3 MoonColour { get; init; }

    /// <summary>The moon's radius in degrees; 0 leaves it out.</summary>
    public float MoonSize { get; init; }

    public Vector3 ToMoon { get; init; }

    /// <summary>Rocks hang in the air over the horizon.</summary>
    public bool HasFloatingRocks { get; init; }
}
