/*
 * Computes for each vertex of a part's surface which bones move it and how strongly. Compute fills
 * a flat table with one row per vertex and one column per bone: Nearness sets a row from the
 * distances to the shapes, Smooth evens the rows out along the mesh, and Strongest reduces each to
 * the few bones a vertex can hold. Rows add up to 1 after every step.
 */
using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Meshing;

/// <summary>
/// Which bones move a vertex: those whose shapes are nearest, smoothed over the surface, since thighs and wrists would break into steps
/// on large turns. A part on one bone stays rigid.
/// </summary>
public static class BoneWeights
{
    private const float Softness = 0.03f;

    public static (byte[] Ids, Vector4[] Weights) Compute(Part part, Surface surface)
    {
        // Sorted, because Nearness finds a bone's column by binary search. Shapes that cut give no
        // column.
        int[] bones = [.. part.Shapes.Where(x => !x.Cuts).Select(x => x.Bone).Distinct().Order()];
        int count = surface.Positions.Length;
        float[] weights = new float[count * bones.Length];
        for (int i = 0; i < count; i++)
            Nearness(part, bones, surface.Positions[i], weights.AsSpan(i * bones.Length, bones.Length));
        // A round reaches only one edge further, so finer grids need more of them: a cell of 0.02
        // gives 13 rounds, 0.01 the limit of 24. With one bone all weights are 1 already.
        if (bones.Length > 1)
            weights = Smooth(weights, bones.Length, surface.Neighbours(), (int)Math.Clamp(0.0055f / (part.Cell * part.Cell), 2, 24));

        byte[] ids = new byte[count * PartMesh.BonesOfVertex];
        var best = new Vector4[count];
        for (int i = 0; i < count; i++)
            best[i] = Strongest(bones, weights.AsSpan(i * bones.Length, bones.Length), ids.AsSpan(i * PartMesh.BonesOfVertex, PartMesh.BonesOfVertex));
        return (ids, best);
    }

    private static void Nearness(Part part, int[] bones, Vector3 p, Span<float> weights)
    {
        weights.Fill(Part.Far);
        float least = Part.Far, sum = 0;
        foreach (var shape in part.Shapes)
        {
            // A shape more than 5 times Softness beyond the nearest would weigh at most Exp(-5) =
            // 0.007, which is cut to 0 below anyway.
            if (shape.Cuts || Vector3.Distance(p, shape.Centre) - shape.Reach > least + Softness * 5)
                continue;
            float distance = shape.Distance(p);
            ref float nearest = ref weights[Array.BinarySearch(bones, shape.Bone)];
            nearest = MathF.Min(nearest, distance);
            least = MathF.Min(least, distance);
        }

        foreach (ref float weight in weights)
        {
            // The nearest bone gets Exp(0) = 1, so the sum is at least 1 and safe to divide by.
            // Bones at 0.01 and 0.04 get 1 and 0.37, which become 0.73 and 0.27.
            weight = MathF.Exp((least - weight) / Softness);
            weight = weight < 0.01f ? 0 : weight;
            sum += weight;
        }

        foreach (ref float weight in weights)
            weight /= sum;
    }

    private static float[] Smooth(float[] weights, int bones, List<int>[] neighbours, int rounds)
    {
        // Two buffers, so that a round reads only values of the round before. The array passed in
        // is overwritten too; only the returned one counts.
        float[] next = new float[weights.Length];
        for (int round = 0; round < rounds; round++)
        {
            for (int i = 0; i < neighbours.Length; i++)
            {
                // 0.4 of its own and 0.6 of the neighbours' average keep a row's sum at 1; a
                // vertex without neighbours keeps its weights whole.
                float own = neighbours[i].Count > 0 ? 0.4f : 1, other = 0.6f / Math.Max(1, neighbours[i].Count);
                for (int bone = 0; bone < bones; bone++)
                {
                    float sum = 0;
                    foreach (int neighbour in neighbours[i])
                        sum += weights[neighbour * bones + bone];
                    next[i * bones + bone] = weights[i * bones + bone] * own + sum * other;
                }
            }

            (weights, next) = (next, weights);
        }

        return weights;
    }

    private static Vector4 Strongest(int[] bones, Span<float> weights, Span<byte> ids)
    {
        var best = Vector4.Zero;
        float sum = 0;
        for (int place = 0; place < PartMesh.BonesOfVertex; place++)
        {
            int strongest = 0;
            for (int i = 1; i < weights.Length; i++)
            {
                if (weights[i] > weights[strongest])
                    strongest = i;
            }

            // Places left over keep id 0 with weight 0.
            if (weights[strongest] < 0.004f)
                break;
            ids[place] = (byte)bones[strongest];
            best[place] = weights[strongest];
            sum += weights[strongest];
            // Cleared so that the next pass finds the next strongest; this uses up the caller's
            // row.
            weights[strongest] = 0;
        }

        // Makes up for the weights that were dropped, so the rest add up to 1 again.
        return best / sum;
    }
}
