using System.Numerics;
using MapKit;

namespace Desktop.Map;

/// <summary>What the map needs to know about one frame.</summary>
public sealed record MapFrame
{
    public required MapCamera Camera { get; init; }

    /// <summary>The place on Earth at the scene's zero point.</summary>
    public required GridPoint Origin { get; init; }

    /// <summary>Where the player stands, in the game's space: shadows are sharpest round him.</summary>
    public required Vector3 Player { get; init; }

    /// <summary>What is never lost behind a house: those in front of it turn thin. Mostly the player.</summary>
    public required Vector3 Watched { get; init; }

    public required MapLook Look { get; init; }

    /// <summary>Seconds, for water and wind.</summary>
    public required float Time { get; init; }

    /// <summary>Width of the picture divided by its height.</summary>
    public required float Aspect { get; init; }
}
