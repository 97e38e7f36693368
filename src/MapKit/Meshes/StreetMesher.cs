using System.Numerics;

namespace MapKit;

/// <summary>Builds streets, paths and bridges with their markings and names, and remembers where lamps and trees may line them.</summary>
internal sealed class StreetMesher(TileMesh mesh, GroundMask ground, WorldRuler ruler, float stretch)
{
    private const float KerbWidth = 1.25f;
    private const float LetterWidth = 1.5f;
    private const float NameSpacing = 110;
    private const double PlacesForNames = 9;
    private const float CrossingRoom = 9.5f;
    private const double LampSpacing = 28;
    private const double TreeSpacing = 11;

    private readonly List<(List<Vector2> Line, float Offset)> bridges = [];

    /// <summary>The middles of zebra crossings; lane markings keep clear of them.</summary>
    public List<Vector2> Crossings { get; } = [];

    public List<Vector2> LampPlaces { get; } = [];

    public List<Vector2> TreePlaces { get; } = [];

    /// <summary>Call it in the <see cref="RoadClass.Order"/> of the streets: the later surface lies on top.</summary>
    public void Draw(List<Vector2> line, RoadClass road, bool isBridge)
    {
        float half = road.HalfWidth * stretch;
        if (road.IsCrossing)
        {
            if (IsOwn((line[0] + line[^1]) / 2))
                Zebra(line[0], line[^1], half);
            return;
        }

        bool isPath = road.Swatch == Swatch.Path;
        if (isPath)
        {
            Ribbon.Draw(mesh, MeshLayer.RoadEdge, line, half, Swatch.Path);
        }
        else
        {
            Ribbon.Draw(mesh, MeshLayer.RoadEdge, line, half + KerbWidth, Swatch.Kerb);
            Ribbon.Draw(mesh, MeshLayer.Road, line, half, road.Swatch);
            LampPlaces.AddRange(ruler.Marks(line, LampSpacing)
                .Select(x => x.Place + (Ribbon.Left(x.Along) * ((half + (KerbWidth * 0.6f)) * ((x.Mark & 1) == 0 ? 1 : -1)))));
        }

        if (road.Swatch == Swatch.MajorRoad)
        {
            foreach (var (start, end) in ruler.Dashes(line, 9, 3.2))
            {
                var middle = (start + end) / 2;
                if (!Crossings.Exists(x => Vector2.DistanceSquared(x, middle) < 81)
                    && !mesh.Labels.Exists(x => Vector2.Distance(x.Middle, middle) < (x.Length / 2) + 2))
                    Stripe(start, end, 0.16f);
            }

            if (!isBridge)
            {
                TreePlaces.AddRange(ruler.Marks(line, TreeSpacing)
                    .SelectMany(x => new[] { 1, -1 }.Select(side => x.Place + (Ribbon.Left(x.Along) * ((half + 1.5f) * side)))));
            }
        }

        if (isBridge && !isPath)
            bridges.Add((line, half + KerbWidth));
        Mark(line, half);
    }

    /// <summary>Lays the name on the street wherever it runs straight enough, between the crossings.</summary>
    public void Name(List<Vector2> line, string name)
    {
        float length = name.Length * LetterWidth;
        Vector2? last = null;
        foreach (var (_, segment, place, _) in ruler.Marks(line, PlacesForNames))
        {
            if ((last != null && Vector2.Distance(last.Value, place) < NameSpacing)
                || !IsOwn(place, NameSpacing / 4)
                || Walk(line, segment, place, -length / 2) is not { } start
                || Walk(line, segment, place, length / 2) is not { } end
                || Vector2.Distance(start, end) < length * 0.97f
                || Crossings.Exists(x => ToLine(x, start, end) < CrossingRoom))
            {
                continue;
            }

            mesh.Labels.Add(new(name, (((start + end) / 2) + place) / 2, Vector2.Normalize(end - start), length));
            last = place;
        }
    }

    private static float ToLine(Vector2 place, Vector2 start, Vector2 end)
    {
        var step = end - start;
        float along = Math.Clamp(Vector2.Dot(place - start, step) / step.LengthSquared(), 0, 1);
        return Vector2.Distance(place, start + (step * along));
    }

    /// <summary>The point so many metres on along the line; nothing where the line ends before.</summary>
    private static Vector2? Walk(List<Vector2> line, int segment, Vector2 place, float metres)
    {
        int step = Math.Sign(metres);
        float left = Math.Abs(metres);
        for (int next = step > 0 ? segment + 1 : segment; next >= 0 && next < line.Count; next += step)
        {
            float distance = Vector2.Distance(place, line[next]);
            if (distance >= left)
                return Vector2.Lerp(place, line[next], left / distance);
            left -= distance;
            place = line[next];
        }

        return null;
    }

    private void Zebra(Vector2 from, Vector2 to, float half)
    {
        int stripes = Math.Max(1, (int)(Vector2.Distance(from, to) / 1.1f));
        for (int i = 0; i < stripes; i++)
            Stripe(Vector2.Lerp(from, to, (i + 0.25f) / stripes), Vector2.Lerp(from, to, (i + 0.75f) / stripes), half);
    }

    private void Stripe(Vector2 start, Vector2 end, float half)
    {
        var side = Ribbon.Left(Vector2.Normalize(end - start)) * half;
        var part = mesh.Room(MeshLayer.Marking, 4);
        int first = part.Add(Ribbon.Ground(start + side, Swatch.Marking));
        part.Add(Ribbon.Ground(start - side, Swatch.Marking));
        part.Add(Ribbon.Ground(end + side, Swatch.Marking));
        part.Add(Ribbon.Ground(end - side, Swatch.Marking));
        part.Triangle(first, first + 2, first + 1);
        part.Triangle(first + 1, first + 2, first + 3);
    }

    /// <summary>Low walls along both sides of the bridges. They need to know all streets, so they come after them.</summary>
    public void DrawRailings()
    {
        const float PieceLength = 3;
        const int NearWater = 5;
        foreach (var (line, offset) in bridges)
        {
            for (int i = 0; i + 1 < line.Count; i++)
            {
                var along = Vector2.Normalize(line[i + 1] - line[i]);
                int pieces = (int)MathF.Ceiling(Vector2.Distance(line[i], line[i + 1]) / PieceLength);
                for (int piece = 0; piece < pieces; piece++)
                {
                    var middle = Vector2.Lerp(line[i], line[i + 1], (piece + 0.5f) / pieces);
                    foreach (float side in new[] { offset, -offset })
                    {
                        var place = middle + (Ribbon.Left(along) * side);
                        if (!IsOwn(place) || (ground.Around(place, 0) & Cover.Carriageway) != 0 || (ground.Around(place, NearWater) & Cover.Water) == 0)
                            continue;
                        var part = mesh.Room(MeshLayer.Solid, 40);
                        Solids.Box(part, place, along, (PieceLength / 2) + 0.05f, 0.28f, 0, 1.05f, Swatch.PublicWall);
                        Solids.Box(part, place, along, (PieceLength / 2) + 0.05f, 0.4f, 1.05f, 1.3f, Swatch.Kerb);
                    }
                }
            }
        }
    }

    private static bool IsOwn(Vector2 place, float border = 0) =>
        place.X >= border && place.Y >= border && place.X < TileShapes.Edge - border && place.Y < TileShapes.Edge - border;

    private void Mark(List<Vector2> line, float half)
    {
        for (int i = 0; i + 1 < line.Count; i++)
        {
            float length = Vector2.Distance(line[i], line[i + 1]);
            for (float at = 0; at < length; at += GroundMask.CellSize)
            {
                var place = Vector2.Lerp(line[i], line[i + 1], at / length);
                ground.MarkSpot(place, half + 1.8f, Cover.Pavement);
                ground.MarkSpot(place, half - 0.9f, Cover.Carriageway);
            }
        }
    }
}
