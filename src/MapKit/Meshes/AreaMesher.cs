using System.Numerics;
using System.Runtime.InteropServices;

namespace MapKit;

/// <summary>Fills level areas: lawns, water, flat roofs.</summary>
internal sealed class AreaMesher(TileMesh mesh, EarClipper clipper)
{
    /// <param name="layer">Where the area belongs.</param>
    /// <param name="rings">The outer ring and its holes.</param>
    /// <param name="look">A vertex that gives height and look.</param>
    public void Fill(MeshLayer layer, List<List<Vector2>> rings, MapVertex look)
    {
        var points = new List<Vector2>();
        var ends = new List<int>();
        foreach (var ring in rings)
        {
            points.AddRange(ring);
            ends.Add(points.Count);
        }

        if (points.Count > MeshPart.MostVertices)
            return;
        var triangles = clipper.Cut(CollectionsMarshal.AsSpan(points), CollectionsMarshal.AsSpan(ends));
        var part = mesh.Room(layer, points.Count);
        int first = part.VertexCount;
        foreach (var point in points)
        {
            look.Position = Solids.At(point, look.Position.Y);
            part.Add(look);
        }

        // Clockwise on the map is the underside for somebody looking down on it.
        for (int i = 0; i < triangles.Count; i += 3)
            part.Triangle(first + triangles[i], first + triangles[i + 2], first + triangles[i + 1]);
    }
}
