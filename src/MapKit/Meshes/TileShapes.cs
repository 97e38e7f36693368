using System.Numerics;
using System.Runtime.InteropServices;

namespace MapKit;

/// <summary>Gives the features of a tile as shapes in metres from the north-west corner, cut to what the tile needs of them.</summary>
internal sealed class TileShapes(TilePiece piece)
{
    public const float Edge = (float)GridPoint.TileEdge;

    /// <summary>How far streets and areas reach over the tile's edge, so that neighbours overlap.</summary>
    public const float Margin = 24;

    /// <summary>Whether an edge comes from cutting the world into tiles and not from the thing itself.</summary>
    public static bool IsCut(Vector2 a, Vector2 b) => IsCut(a.X, b.X) || IsCut(a.Y, b.Y);

    public IEnumerable<(TileFeature Feature, List<Vector2> Line)> Lines(IReadOnlyList<string> layers)
    {
        foreach (var (feature, metres) in Features(layers, ShapeKind.Line))
        {
            for (int i = 0; i < feature.PartEnds.Length; i++)
            {
                foreach (var line in Cutter.Line(metres(feature.Part(i)), -Margin, Edge + Margin))
                    yield return (feature, line);
            }
        }
    }

    /// <summary>Each polygon as its outer ring, clockwise on a map, and its holes; and the outer ring before it was cut.</summary>
    public IEnumerable<(TileFeature Feature, List<List<Vector2>> Rings, List<Vector2> Whole)> Polygons(IReadOnlyList<string> layers, float margin)
    {
        foreach (var (feature, metres) in Features(layers, ShapeKind.Polygon))
        {
            // The first ring tells how this source winds its outer rings; what turns the other way is a hole.
            int outerTurn = 0;
            var polygon = new List<List<Vector2>>();
            List<Vector2> whole = [];
            bool isOuterGone = true;
            for (int i = 0; i < feature.PartEnds.Length; i++)
            {
                var ring = metres(feature.Part(i));
                while (ring.Count > 1 && ring[0] == ring[^1])
                    ring.RemoveAt(ring.Count - 1);
                int turn = Math.Sign(Cutter.DoubleArea(CollectionsMarshal.AsSpan(ring)));
                if (turn == 0)
                    continue;
                if (outerTurn == 0)
                    outerTurn = turn;
                bool isOuter = turn == outerTurn;
                if (isOuter && polygon.Count > 0)
                {
                    yield return (feature, polygon, whole);
                    polygon = [];
                }

                if (isOuter)
                    whole = ring;
                ring = Cutter.Ring(ring, -margin, Edge + margin);
                if (isOuter)
                    isOuterGone = ring.Count == 0;
                if (ring.Count == 0 || isOuterGone)
                    continue;
                if (outerTurn < 0)
                    ring.Reverse();
                polygon.Add(ring);
            }

            if (polygon.Count > 0)
                yield return (feature, polygon, whole);
        }
    }

    public IEnumerable<(TileFeature Feature, Vector2 Place)> Points(IReadOnlyList<string> layers)
    {
        foreach (var (feature, metres) in Features(layers, ShapeKind.Point))
        {
            foreach (var place in metres(feature.Points))
            {
                if (place.X >= 0 && place.Y >= 0 && place.X < Edge && place.Y < Edge)
                    yield return (feature, place);
            }
        }
    }

    private static bool IsCut(float a, float b) => Math.Abs(a - b) < 0.01f && (a < 0.01f || a > Edge - 0.01f);

    private IEnumerable<(TileFeature Feature, MetresOf Metres)> Features(IReadOnlyList<string> layers, ShapeKind kind)
    {
        foreach (string name in layers)
        {
            if (piece.Tile[name] is not { } layer)
                continue;
            double scale = GridPoint.TileEdge * (1 << piece.Levels) / layer.Extent;
            double west = piece.Column * GridPoint.TileEdge;
            double north = piece.Row * GridPoint.TileEdge;
            List<Vector2> Metres(ReadOnlySpan<TilePoint> points)
            {
                var result = new List<Vector2>(points.Length);
                foreach (var point in points)
                {
                    var place = new Vector2((float)((point.X * scale) - west), (float)((point.Y * scale) - north));
                    if (result.Count == 0 || result[^1] != place)
                        result.Add(place);
                }

                return result;
            }

            foreach (var feature in layer.Features)
            {
                if (feature.Kind == kind)
                    yield return (feature, Metres);
            }
        }
    }

    private delegate List<Vector2> MetresOf(ReadOnlySpan<TilePoint> points);
}
