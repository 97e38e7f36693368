using System.Numerics;
using MapKit;
using OrvikClient.Map;

namespace Desktop.Map;

/// <summary>What the map needs to know about one frame.</summary>
public readonly record struct MapFrame
{
    public required MapCamera Camera { get; init; }

    /// <summary>The place on Earth at the scene's zero point.</summary>
    public required GridPoint Origin { get; init; }

    /// <summary>Where the player stands, in the game's space: shadows are sharpest round him.</summary>
    public required Vector3 Player { get; init; }

    /// <summary>Where in the game's space something stands that has to be seen: houses before it lie down.</summary>
    public required IReadOnlyList<SeenPlace> Watched { get; init; }

    public required MapLook Look { get; init; }

    /// <summary>Seconds, for water and wind.</summary>
    public required float Time { get; init; }

    /// <summary>Width of the picture divided by its height.</summary>
    public required float Aspect { get; init; }
}
