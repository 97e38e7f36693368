/*
 * Turns a mesh into pixels: the public Fill takes the vertex indices three at a time, and the
 * private one finds the pixels whose centres lie in that triangle. Each is handed to the callback
 * with its index, depth and corner shares. No depths are compared here, so where triangles overlap
 * the callback is called for each and has to choose.
 */
using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models.Pictures;

/// <summary>Visits every pixel that a mesh covers.</summary>
public static class TriangleFiller
{
    public delegate void Visit(int pixel, float depth, in Corners corners);

    public enum Sides
    {
        Front,
        Back,
        Both,
    }

    /// <param name="places">Pixel and depth of each vertex.</param>
    public static void Fill(Picture picture, MeshData mesh, Vector3[] places, Sides sides, Visit visit)
    {
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
            Fill(picture, places, mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2], sides, visit);
    }

    private static void Fill(Picture picture, Vector3[] places, int a, int b, int c, Sides sides, Visit visit)
    {
        Vector3 p = places[a], q = places[b], r = places[c];
        float area = (q.X - p.X) * (r.Y - p.Y) - (r.X - p.X) * (q.Y - p.Y);   // below 0 when counter-clockwise: pixels count downwards
        if (area == 0 || (sides == Sides.Front && area > 0) || (sides == Sides.Back && area < 0))
            return;
        // Pixel centres lie at half steps: a triangle from 2.3 to 5.4 covers columns ceil(1.8) = 2
        // to floor(4.9) = 4.
        int left = Math.Max(0, (int)MathF.Ceiling(MathF.Min(p.X, MathF.Min(q.X, r.X)) - 0.5f));
        int right = Math.Min(picture.Width - 1, (int)MathF.Floor(MathF.Max(p.X, MathF.Max(q.X, r.X)) - 0.5f));
        int top = Math.Max(0, (int)MathF.Ceiling(MathF.Min(p.Y, MathF.Min(q.Y, r.Y)) - 0.5f));
        int bottom = Math.Min(picture.Height - 1, (int)MathF.Floor(MathF.Max(p.Y, MathF.Max(q.Y, r.Y)) - 0.5f));
        // The change of each corner's share per pixel. Dividing by the signed area makes the
        // shares positive inside for either winding.
        var acrossX = new Vector3(q.Y - r.Y, r.Y - p.Y, p.Y - q.Y) / area;
        var acrossY = new Vector3(r.X - q.X, p.X - r.X, q.X - p.X) / area;
        for (int y = top; y <= bottom; y++)
        {
            for (int x = left; x <= right; x++)
            {
                var shares = Vector3.UnitX + acrossX * (x + 0.5f - p.X) + acrossY * (y + 0.5f - p.Y);
                // A share of exactly 0 passes, so a centre on an edge between two triangles is
                // visited by both.
                if (shares.X < 0 || shares.Y < 0 || shares.Z < 0)
                    continue;
                float depth = p.Z * shares.X + q.Z * shares.Y + r.Z * shares.Z;
                visit(y * picture.Width + x, depth, new Corners(a, b, c, shares, acrossX, acrossY));
            }
        }
    }
}
