using System.Numerics;

namespace MapKit;

/// <summary>Flat bands along a line: streets, paths, shores.</summary>
internal static class Ribbon
{
    private const int RoundCorners = 12;

    /// <summary>
    /// Gentle bends get a mitre, sharp ones a round joint; both ends are round. Crossings then merge by themselves,
    /// as long as all edges of a street net are drawn before its surfaces.
    /// </summary>
    public static void Draw(TileMesh mesh, MeshLayer layer, List<Vector2> line, float halfWidth, Swatch swatch)
    {
        if (line.Count < 2)
            return;
        var part = mesh.Room(layer, line.Count * 4);
        int before = -1;
        for (int i = 0; i < line.Count; i++)
        {
            var arriving = Direction(line, Math.Max(0, i - 1));
            var leaving = Direction(line, Math.Min(i, line.Count - 2));
            if (Vector2.Dot(arriving, leaving) > 0.6f)
            {
                var mitre = Vector2.Normalize(Left(arriving) + Left(leaving));
                Pair(line[i], mitre * (halfWidth / Vector2.Dot(mitre, Left(arriving))));
            }
            else
            {
                Pair(line[i], Left(arriving) * halfWidth);
                before = -1;
                Pair(line[i], Left(leaving) * halfWidth);
                Disc(mesh, layer, line[i], halfWidth, new(default, Vector3.UnitY, swatch));
            }
        }

        Disc(mesh, layer, line[0], halfWidth, new(default, Vector3.UnitY, swatch));
        Disc(mesh, layer, line[^1], halfWidth, new(default, Vector3.UnitY, swatch));

        void Pair(Vector2 place, Vector2 side)
        {
            int first = part.Add(Ground(place + side, swatch));
            part.Add(Ground(place - side, swatch));
            if (before >= 0)
            {
                part.Begin();
                part.Triangle(before, first, before + 1);
                part.Triangle(before + 1, first, first + 1);
            }

            before = first;
        }
    }

    /// <summary>A round patch on the ground. Its rim has the shade <paramref name="rimShade"/>, or the middle's.</summary>
    public static void Disc(TileMesh mesh, MeshLayer layer, Vector2 middle, float radius, MapVertex look, byte? rimShade = null)
    {
        var part = mesh.Room(layer, RoundCorners + 1);
        look.Position = Solids.At(middle, 0);
        int centre = part.Add(look);
        look.Shade = rimShade ?? look.Shade;
        for (int i = 0; i < RoundCorners; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / RoundCorners);
            look.Position = Solids.At(middle + (new Vector2(x, z) * radius), 0);
            part.Add(look);
            part.Triangle(centre, centre + 1 + ((i + 1) % RoundCorners), centre + 1 + i);
        }
    }

    public static Vector2 Left(Vector2 direction) => new(-direction.Y, direction.X);

    public static MapVertex Ground(Vector2 place, Swatch swatch, byte shade = 255, Surface surface = Surface.Plain) =>
        new(Solids.At(place, 0), Vector3.UnitY, swatch, shade, surface: surface);

    private static Vector2 Direction(List<Vector2> line, int segment) => Vector2.Normalize(line[segment + 1] - line[segment]);
}
