using System.Numerics;

namespace MapKit;

/// <summary>A house or a tree, which may hide what stands behind it. Places are metres east and south of the tile's north-west corner.</summary>
/// <param name="Plan">The ground it covers.</param>
/// <param name="Height">Of its highest point.</param>
/// <param name="Corners">All of its meshes.</param>
public readonly record struct Obstacle(Plan Plan, float Height, params IReadOnlyList<MeshSpan> Corners)
{
    /// <summary>Whether it stands in the way of somebody who looks at the ground somewhere.</summary>
    /// <param name="eye">Above the ground.</param>
    /// <param name="place">On the ground.</param>
    public bool Hides(Vector3 eye, Vector2 place) =>
        Plan.LastCrossing(new(eye.X, eye.Z), place) is { } share && eye.Y * (1 - share) < Height;
}
