using System.Numerics;

namespace MapKit;

/// <summary>A house or a tree, which may hide what stands behind it. Places are metres east and south of the tile's north-west corner.</summary>
/// <param name="Plan">The ground it covers.</param>
/// <param name="Height">Of its highest point.</param>
/// <param name="Corners">All of its meshes.</param>
public readonly record struct Obstacle(Plan Plan, float Height, params IReadOnlyList<MeshSpan> Corners)
{
    /// <summary>Whether it stands between an eye and a place below it.</summary>
    public bool Hides(Vector3 eye, Vector3 place) =>
        Plan.LastCrossing(new(eye.X, eye.Z), new(place.X, place.Z)) is { } share && float.Lerp(eye.Y, place.Y, share) < Height;
}
