/*
 * Gathers a model's attachment points into one dictionary, starting with those of the definition,
 * converted to game space. Add then offers the usual points but never replaces a name already
 * there, so the order of the calls decides who wins. Positions come from bones, colliders, decals
 * or the vertices of a named material, with the middle of the model's bounds as the last resort.
 */
using System.Numerics;
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models;

/// <summary>The attachment points of a model: those set in its definition, and the usual ones where they belong on every body.</summary>
public static class PointFinder
{
    private const float AboveTop = 0.08f;
    private const float BeforeMouth = 0.1f;

    public static PointData[] Find(ModelDefinition definition, ModelData model)
    {
        // Two points of the same name in the definition make ToDictionary throw.
        var points = definition.Points.ToDictionary(x => x.Name, x => new PointData
        {
            Name = x.Name,
            Bone = x.Bone,
            Position = GameSpace.Convert(x.Position),
            Rotation = GameSpace.Convert(x.Turn),
        });
        // A model without a head bone uses bone 0 instead.
        int head = Math.Max(0, model.FindBone("head"));
        var middle = (model.Min + model.Max) / 2;
        // The collider with the largest radius is taken for the trunk.
        var trunk = model.Colliders.MaxBy(x => x.Radius);
        var mouth = definition.Decals.Find(x => x.Kind == DecalKind.Mouth);
        Add(PointNames.Top, 0, new Vector3(model.Bones[head].Position.X, model.Max.Y + AboveTop, model.Bones[head].Position.Z));
        Add(PointNames.Camera, 0, new Vector3(0, middle.Y, 0));
        Add(PointNames.Target, trunk?.Bone ?? 0, trunk == null ? middle : (trunk.Start + trunk.End) / 2);
        if (definition.Plan == BodyPlan.Person)
        {
            Add(PointNames.PetOnGround, 0, new Vector3(0.95f, 0, -0.4f));
            Add(PointNames.PetInStoneWorld, 0, new Vector3(0.75f, 0, -0.25f));
            // Has to come before the general Fire point below: the first one added stays, so a
            // person fires from the hand and not from the mouth.
            Add(PointNames.Fire, model.FindBone("handR"), MiddleOf(model, "spark") ?? MiddleOf(model, "wand") ?? middle);
        }

        if (model.FindBone("lid") is > 0 and int lid)
            Add(PointNames.Opening, 0, new Vector3(0, model.Bones[lid].Position.Y, 0));
        Add(PointNames.Fire, head, (mouth == null ? FrontOf(model, head) : GameSpace.Convert(mouth.Position)) + Vector3.UnitZ * BeforeMouth);
        // Sorted by ordinal name, so the order depends neither on how the points were added nor on
        // the culture.
        return [.. points.Values.OrderBy(x => x.Name, StringComparer.Ordinal)];

        void Add(string name, int bone, Vector3 position) =>
            points.TryAdd(name, new PointData { Name = name, Bone = bone, Position = position });
    }

    private static Vector3? MiddleOf(ModelData model, string part)
    {
        int material = Array.FindIndex(model.Materials, x => x.Name == part);
        Vector3[] points = [.. model.Body.Positions.Where((_, i) => model.Body.Parts[i] == material)];
        // The middle of the bounding box, not the average: vertices crowded at one end do not pull
        // it there.
        return points.Length == 0 ? null : (points.Aggregate(Vector3.Min) + points.Aggregate(Vector3.Max)) / 2;
    }

    /// <summary>The foremost vertex near the middle plane that the bone moves: a beak's tip, a snout.</summary>
    private static Vector3 FrontOf(ModelData model, int bone) =>
        Enumerable.Range(0, model.Body.Positions.Length)
            .Where(i => model.Body.BoneIds[i * 4] == bone && MathF.Abs(model.Body.Positions[i].X) < 0.05f)
            .Select(i => model.Body.Positions[i])
            .DefaultIfEmpty((model.Min + model.Max) / 2)
            .MaxBy(x => x.Z);
}
