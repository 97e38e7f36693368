using System.Numerics;

namespace MapKit;

/// <summary>The triangles of a mesh that belong to one square of its tile, so that they can be left out together where nobody sees them.</summary>
/// <param name="Number">Of the square, row by row from the north-west corner.</param>
/// <param name="FirstIndex">Where its triangles begin.</param>
/// <param name="IndexCount">Three a triangle.</param>
/// <param name="Min">The lower corner of the box that holds them; they may reach over the square's edge.</param>
/// <param name="Max">The upper corner.</param>
public readonly record struct MeshBlock(int Number, int FirstIndex, int IndexCount, Vector3 Min, Vector3 Max)
{
    public const float Edge = (float)(GridPoint.TileEdge / PerEdge);

    internal const int Count = PerEdge * PerEdge;

    private const int PerEdge = 8;

    /// <summary>The square's north-west corner, in metres from the tile's.</summary>
    public Vector3 Corner => new(Number % PerEdge * Edge, 0, Number / PerEdge * Edge);

    internal static int At(Vector3 place) => (Along(place.Z) * PerEdge) + Along(place.X);

    private static int Along(float metres) => Math.Clamp((int)(metres / Edge), 0, PerEdge - 1);
}
