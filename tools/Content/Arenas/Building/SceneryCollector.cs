/*
 * Collects vertices in one list and triangles, as indices into it, in ten sectors around the
 * origin. Vertices go in first, since Triangle reads their positions and normals to choose the
 * winding and the sector. ToPieces then gives each sector its own small vertex numbers and splits
 * it where a piece would grow too large.
 */
using System.Numerics;
using SceneEngine;
using SceneEngine.Models;

namespace ContentTool.Arenas.Building;

/// <summary>
/// Gathers triangles and cuts them into pieces like a cake, so that most of what is not in sight costs nothing.
/// </summary>
public sealed class SceneryCollector(SceneryKind kind)
{
    private const int Sectors = 10;

    private readonly List<SceneryVertex> vertices = [];
    private readonly List<int>[] sectors = [.. Enumerable.Range(0, Sectors).Select(_ => new List<int>())];

    public int Add(SceneryVertex vertex)
    {
        vertices.Add(vertex);
        return vertices.Count - 1;
    }

    /// <summary>The corners in any order: the triangle shows its face where its normals point to.</summary>
    public void Triangle(int a, int b, int c)
    {
        Vector3 p = vertices[a].Position, q = vertices[b].Position, r = vertices[c].Position;

        // The game's space is left-handed: seen from outside, counter-clockwise corners have their product pointing inwards.
        bool isTurned = Vector3.Dot(Vector3.Cross(q - p, r - p), vertices[a].Normal + vertices[b].Normal + vertices[c].Normal) > 0;
        var middle = p + q + r;
        // The sum of the corners points the same way as their mean, so no division is needed.
        // Adding 1 keeps the value positive, and the half sector centres sector 0 on z: straight
        // ahead gives 10.5, which is 10 and wraps to 0; 36 degrees gives 11.5, so sector 1.
        var sector = sectors[(int)((MathF.Atan2(middle.X, middle.Z) / MathF.Tau + 1 + 0.5f / Sectors) * Sectors) % Sectors];
        sector.AddRange(isTurned ? [a, c, b] : [a, b, c]);
    }

    /// <summary>
    /// The normals go through the same matrix as the positions, which is right for turns and even
    /// scaling, as in Spot.ToWorld.
    /// </summary>
    public void Add(SceneryMesh mesh, in Matrix4x4 place, Func<int, Vector3, Vector3, SceneryVertex> paint)
    {
        int first = vertices.Count;
        for (int i = 0; i < mesh.Positions.Length; i++)
            Add(paint(i, Vector3.Transform(mesh.Positions[i], place), Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], place))));
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
            Triangle(first + mesh.Triangles[i], first + mesh.Triangles[i + 1], first + mesh.Triangles[i + 2]);
    }

    public IEnumerable<SceneryPiece> ToPieces()
    {
        foreach (var sector in sectors)
        {
            var places = new Dictionary<int, ushort>();
            var triangles = new List<ushort>();
            for (int i = 0; i < sector.Count; i += 3)
            {
                // A triangle can bring three new vertices, so room for three must be left before
                // it starts. Vertices used on both sides of a cut are copied into both pieces.
                if (places.Count > Mesh.MostVertices - 3)
                {
                    yield return ToPiece(places.Keys, triangles);
                    places.Clear();
                    triangles.Clear();
                }

                for (int corner = i; corner < i + 3; corner++)
                {
                    if (!places.TryGetValue(sector[corner], out ushort place))
                        places[sector[corner]] = place = (ushort)places.Count;
                    triangles.Add(place);
                }
            }

            if (triangles.Count > 0)
                yield return ToPiece(places.Keys, triangles);
        }
    }

    private SceneryPiece ToPiece(IEnumerable<int> places, List<ushort> triangles)
    {
        // The nth key must be the vertex numbered n. This holds because the dictionary is only
        // added to or cleared as a whole, and so lists its keys in the order they came.
        SceneryVertex[] used = [.. places.Select(x => vertices[x])];
        return new SceneryPiece
        {
            Kind = kind,
            Positions = [.. used.Select(x => x.Position)],
            Normals = [.. used.Select(x => x.Normal)],
            Colors = [.. used.Select(x => Vector3.Clamp(x.Color, Vector3.Zero, Vector3.One))],
            Shade = [.. used.Select(x => x.Shade)],
            Sway = [.. used.Select(x => x.Sway)],
            Glow = [.. used.Select(x => x.Glow)],
            Triangles = [.. triangles],
        };
    }
}
