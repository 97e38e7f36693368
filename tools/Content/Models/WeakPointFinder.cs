/*
 * Picks up to five body vertices as weak points. Find first filters the vertices by direction,
 * shade, glow, distance from decals and free sight, then chooses greedily: one near the front
 * middle, then the one farthest from those already chosen. Their names are numbered in the order
 * chosen.
 */
using System.Numerics;
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models;

/// <summary>Chooses the places where a hit counts more: on the front, in plain sight, beside eyes and mouth, far from each other.</summary>
public static class WeakPointFinder
{
    private const int Count = 5;
    private const float FrontFacing = 0.45f;
    private const float FreeOfFace = 0.11f;
    private const float OpenShade = 0.6f;
    private const float SightStep = 0.05f;
    private const int SightSteps = 16;

    public static PointData[] Find(ModelDefinition definition, ModelData model)
    {
        var body = model.Body;
        var candidates = Enumerable.Range(0, body.Positions.Length)
            .Where(i => body.Normals[i].Z > FrontFacing && body.Shade[i] > OpenShade && !model.Materials[body.Parts[i]].Glows)
            .Where(i => !definition.Decals.Exists(x => Vector3.Distance(GameSpace.Convert(x.Position), body.Positions[i]) < FreeOfFace))
            .Where(i => i % 3 == 0 && InSight(definition, GameSpace.Convert(body.Positions[i])))
            .ToList();
        var chosen = new List<int>();
        var middle = (model.Min + model.Max) / 2;
        while (chosen.Count < Count && candidates.Count > 0)
        {
            // Later picks maximise the distance to their nearest chosen neighbour: a candidate 0.3
            // and 0.9 away from two chosen ones counts as 0.3 and loses to one 0.5 away from both.
            int best = chosen.Count == 0
                ? candidates.MinBy(i => Vector3.Distance(body.Positions[i], middle with { Z = model.Max.Z }))
                : candidates.MaxBy(i => chosen.Min(x => Vector3.Distance(body.Positions[x], body.Positions[i])));
            chosen.Add(best);
            candidates.Remove(best);
        }

        return [.. chosen.Select((vertex, i) => new PointData
        {
            Name = $"Weak{i + 1}",
            Bone = body.BoneIds[vertex * 4],
            Position = body.Positions[vertex],
            Rotation = Facing(body.Normals[vertex]),
        })];
    }

    /// <summary>
    /// Samples the way forward from 0.05 to 0.8; one sample in or within 0.01 of the shape blocks
    /// the sight.
    /// </summary>
    private static bool InSight(ModelDefinition definition, Vector3 p) =>
        Enumerable.Range(1, SightSteps).All(i => definition.Distance(p + Vector3.UnitZ * (i * SightStep)) > 0.01f);

    /// <summary>Turns +z to the direction, staying upright.</summary>
    private static Quaternion Facing(Vector3 direction) =>
        Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Asin(Math.Clamp(direction.Y, -1, 1)), 0);
}
