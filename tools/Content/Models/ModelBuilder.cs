/*
 * Runs the whole way from a model definition to finished model data. Build makes the body mesh
 * with its materials and a separate face mesh of decals, then fills in colliders, points and
 * clips, which are worked out from what is already there. BuildBody takes each part through
 * meshing, bone weights, paint, shade and simplifying before a MeshCollector joins them; BuildFace
 * does the like for decals without simplifying. Part numbers in the vertices are places in the
 * lists of materials and decals, so these orders must stay in step.
 */
using System.Numerics;
using ContentTool.Models.Clips;
using ContentTool.Models.Definitions;
using ContentTool.Models.Meshing;
using SceneEngine.Models;

namespace ContentTool.Models;

/// <summary>From a definition to the model the game loads.</summary>
public static class ModelBuilder
{
    /// <summary>A third of a pixel on a creature that is 450 pixels high.</summary>
    private const float FlatEnough = 0.0012f;

    /// <summary>The same on a creature that is 90 pixels high.</summary>
    private const float FlatEnoughFromFar = 0.008f;

    public static ModelData Build(ModelDefinition definition)
    {
        // Comes first, since the bounds, colliders and clips below need the body. The bounds are
        // in game space, leave out the face, and need at least one vertex, as Aggregate throws on
        // an empty list.
        var (body, materials) = BuildBody(definition);
        var model = new ModelData
        {
            Name = definition.Name,
            Bones = [.. definition.Joints.Select(x => new BoneData { Name = x.Name, Parent = x.Parent, Position = GameSpace.Convert(x.Position) })],
            Body = body,
            Materials = materials,
            Face = BuildFace(definition),
            Decals = [.. definition.Decals.Select(ToData)],
            Min = body.Positions.Aggregate(Vector3.Min),
            Max = body.Positions.Aggregate(Vector3.Max),
            Shadow = definition.Shadow,
        };
        // The fitter and the finders receive the model itself and can see only what has been set
        // by then, so keep this order.
        model.Colliders = ColliderFitter.Fit(model);
        model.WeakPoints = WeakPointFinder.Find(definition, model);
        model.Points = PointFinder.Find(definition, model);
        var recorder = new ClipRecorder(definition, body);
        model.Clips = [.. MovementsOf(definition).Select(recorder.Record)];
        return model;
    }

    /// <summary>
    /// The plan is looked at before the name: a "Pets/" name counts only when none of the plans
    /// above it fits.
    /// </summary>
    private static IEnumerable<Movement> MovementsOf(ModelDefinition definition) => definition.Plan switch
    {
        BodyPlan.Egg => EggMoves.All(),
        BodyPlan.Hand => HandMoves.All(),
        BodyPlan.Item => ItemMoves.All(definition),
        BodyPlan.Person => new PersonMoves(definition).All(),
        _ when definition.Name.StartsWith("Pets/", StringComparison.Ordinal) => PetMoves.All(definition),
        _ => CreatureMoves.For(definition).All(),
    };

    private static (MeshData Mesh, MaterialData[] Materials) BuildBody(ModelDefinition definition)
    {
        var collector = new MeshCollector();
        var materials = new List<MaterialData>();
        foreach (var part in definition.Parts)
        {
            // Where this part's near triangles start: after a first part with 3000 indices the
            // second gets FirstIndex 3000. Far triangles aren't counted.
            int firstIndex = collector.IndexCount;
            var surface = SurfaceNets.Build(part);
            var (ids, weights) = BoneWeights.Compute(part, surface);
            // Paint, shade and weights are worked out on the dense mesh because the simplifier
            // compares them to decide which vertices can go. Shade takes the whole definition, so
            // other parts can darken this one.
            var dense = new PartMesh(
                surface.Positions, surface.Normals, Painter.Paint(part, surface), Creases.Shade(definition, part, surface), ids, weights, surface.Triangles);
            // The number handed over is the place of the material added just below; swapping the
            // two calls would shift it by one.
            collector.Add(materials.Count, Simplifier.Simplify(dense, FlatEnough, FlatEnoughFromFar));
            materials.Add(new MaterialData
            {
                Name = part.Name,
                Base = part.Colours[0],
                Light = part.Colours[1],
                Dark = part.Colours[2],
                End = part.Colours[3],
                Gloss = part.Gloss,
                Glows = part.Glows,
                FirstIndex = firstIndex,
                IndexCount = collector.IndexCount - firstIndex,
            });
        }

        return (collector.ToMesh(), [.. materials]);
    }

    private static MeshData BuildFace(ModelDefinition definition)
    {
        var collector = new MeshCollector();
        for (int i = 0; i < definition.Decals.Count; i++)
        {
            var decal = definition.Decals[i];
            var (surface, disc) = DecalMesher.Lay(definition, decal);
            float side = decal.Mirrored ? -1 : 1;
            // Four bone slots for each vertex: the first holds the decal's bone with the full
            // weight from UnitX, the others stay at bone 0 with weight 0.
            byte[] ids = new byte[disc.Length * 4];
            for (int vertex = 0; vertex < disc.Length; vertex++)
                ids[vertex * 4] = (byte)decal.Bone;
            // Paint carries the vertex's place on the disc here instead of distances to borders. A
            // mirrored decal only has x turned round: 0.5 becomes -0.5, while the triangles stay
            // as they are.
            collector.Add(i, new PartMesh(
                surface.Positions, surface.Normals, [.. disc.Select(u => new Vector3(u.X * side, u.Y, 0))],
                [.. disc.Select(_ => 1f)], ids, [.. disc.Select(_ => Vector4.UnitX)], surface.Triangles));
        }

        var face = collector.ToMesh();
        face.PaintReach = 1;
        return face;
    }

    /// <summary>
    /// Position, size, roll and bone are left out, as BuildFace has already worked them into the
    /// mesh.
    /// </summary>
    private static DecalData ToData(Decal decal) => new()
    {
        Kind = decal.Kind,
        Mirrored = decal.Mirrored,
        Color1 = decal.Colours[0],
        Color2 = decal.Colours[1],
        Color3 = decal.Colours[2],
        Shape = decal.Shape,
        Lash = decal.Lash,
    };
}
