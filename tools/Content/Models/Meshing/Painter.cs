/*
 * Gives each vertex three paint values, one for each channel that a paint's Kind can choose. Paint
 * goes through the part's paints in turn, picks the places of spots once for each, and asks Depth
 * how far inside the paint a vertex lies. Paints of the same kind merge by the larger value, so
 * their order doesn't matter.
 */
using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Meshing;

/// <summary>
/// Paint per vertex. Light and dark areas are kept as signed distances to their borders, which the pixel shader cuts: crisp on a
/// coarse mesh. The gradient is a share.
/// </summary>
public static class Painter
{
    private const int SpotTries = 4000;

    public static Vector3[] Paint(Part part, Surface surface)
    {
        var result = new Vector3[surface.Positions.Length];
        Array.Fill(result, new Vector3(-1, -1, 0));
        foreach (var paint in part.Paints)
        {
            var spots = paint.Spots > 0 ? ChooseSpots(paint, surface.Positions) : [];
            for (int i = 0; i < result.Length; i++)
            {
                float depth = Depth(paint, spots, surface.Positions[i]);
                // With Soft 0.1, depths of -0.1, 0 and 0.1 become 0, 0.5 and 1.
                if (paint.Soft > 0)
                    depth = Math.Clamp(depth / paint.Soft * 0.5f + 0.5f, 0, 1);
                int channel = (int)paint.Kind;
                result[i][channel] = MathF.Max(result[i][channel], depth);
            }
        }

        return result;
    }

    private static float Depth(Paint paint, List<Vector3> spots, Vector3 p)
    {
        if (paint.Spots > 0)
            return spots.Select(spot => Radius(paint, spot) - Vector3.Distance(p, spot)).DefaultIfEmpty(-1).Max();
        float depth = -paint.Shape.Distance(p);
        if (paint.StripeFrequency == 0)
            return depth;
        // Divided by the frequency, the wave is roughly a distance again, as its slope grows with
        // the frequency. The smaller value keeps stripes inside the shape.
        float wave = MathF.Sin(p[paint.StripeAxis] * paint.StripeFrequency + MathF.Sin(p.X * 9) * 0.5f) - paint.StripeThreshold;
        return MathF.Min(depth, wave / paint.StripeFrequency);
    }

    /// <summary>Points of the surface inside the painted volume, well apart.</summary>
    private static List<Vector3> ChooseSpots(Paint paint, Vector3[] positions)
    {
        // The fixed seed gives the same spots on every build of the same surface.
        var luck = new Random(7 + paint.Spots);
        var spots = new List<Vector3>();
        for (int i = 0; i < SpotTries && spots.Count < paint.Spots; i++)
        {
            var p = positions[luck.Next(positions.Length)];
            // Radius goes up to 1.25 times SpotRadius, so two spots need 2.5 at most and never
            // overlap.
            if (paint.Shape.Distance(p) <= 0 && spots.TrueForAll(x => Vector3.Distance(x, p) > paint.SpotRadius * 2.6f))
                spots.Add(p);
        }

        return spots;
    }

    private static float Radius(Paint paint, Vector3 spot) =>
        paint.SpotRadius * (0.65f + 0.6f * MathF.Abs(MathF.Sin(spot.X * 91 + spot.Y * 57 + spot.Z * 33)));
}
