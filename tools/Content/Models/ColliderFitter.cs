/*
 * Derives collision capsules from the finished mesh. Vertices that don't glow are grouped by bone,
 * each group is fitted with a capsule along its main direction, and the largest ones are kept. The
 * result is in bone order, and a model without suitable groups gives an empty array.
 */
using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models;

/// <summary>One capsule for every bone that carries a noticeable share of the body, along the bone's longest direction.</summary>
public static class ColliderFitter
{
    private const int MostColliders = 20;
    private const int FewestVertices = 12;
    private const float SmallestRadius = 0.03f;

    public static ColliderData[] Fit(ModelData model)
    {
        var body = model.Body;
        // BoneIds holds four entries per vertex; only the first decides the group, so a vertex
        // counts for one bone.
        var byBone = Enumerable.Range(0, body.Positions.Length)
            .Where(i => !model.Materials[body.Parts[i]].Glows)
            .GroupBy(i => (int)body.BoneIds[i * 4], i => body.Positions[i])
            .Where(x => x.Count() >= FewestVertices)
            .Select(x => Fit(x.Key, [.. x]));
        return [.. byBone.Where(x => x.Radius >= SmallestRadius).OrderByDescending(Volume).Take(MostColliders).OrderBy(x => x.Bone)];
    }

    private static ColliderData Fit(int bone, Vector3[] points)
    {
        var middle = points.Aggregate(Vector3.Add) / points.Length;
        var axis = LongestDirection(points, middle);
        float[] along = [.. points.Select(x => Vector3.Dot(x - middle, axis)).Order()];
        float[] aside = [.. points.Select(x => (x - middle - axis * Vector3.Dot(x - middle, axis)).Length()).Order()];
        // Takes the distance nine tenths up the sorted list, so a few outlying points don't fatten
        // the capsule. Of 12 points it is the second largest.
        float radius = aside[aside.Length * 9 / 10];
        // Trims a fiftieth of the points at either end, then draws the ends in by the radius to
        // make room for the round caps. Points from -0.5 to 0.5 with radius 0.1 give -0.4 to 0.4;
        // with radius 0.6 both ends stop at 0 and a sphere remains.
        float start = MathF.Min(0, along[along.Length / 50] + radius), end = MathF.Max(0, along[^(1 + along.Length / 50)] - radius);
        return new ColliderData { Bone = bone, Start = middle + axis * start, End = middle + axis * end, Radius = radius };
    }

    /// <summary>The direction in which the points spread most, by repeated multiplication with their covariance.</summary>
    private static Vector3 LongestDirection(Vector3[] points, Vector3 middle)
    {
        // Slanted, so that it isn't at right angles to a body's main axis when that is x, y or z;
        // from such a start the rounds couldn't find it.
        var direction = Vector3.Normalize(new Vector3(0.3f, 1, 0.2f));
        for (int round = 0; round < 12; round++)
        {
            var next = Vector3.Zero;
            foreach (var p in points)
                next += (p - middle) * Vector3.Dot(p - middle, direction);
            // Points with next to no spread would give a zero vector to normalise; the last
            // direction is kept.
            if (next.LengthSquared() < 1e-12f)
                break;
            direction = Vector3.Normalize(next);
        }

        return direction;
    }

    /// <summary>
    /// Capsule volume without the factor pi, which doesn't matter for sorting.
    /// </summary>
    private static float Volume(ColliderData x) => x.Radius * x.Radius * (Vector3.Distance(x.Start, x.End) + x.Radius * 4 / 3);
}
