using SceneEngine.Models;

namespace SceneEngine;

/// <summary>Shows the surroundings of a scene, on the object's own layer.</summary>
public sealed class Scenery : Component
{
    public SceneryData? Data { get; set; }

    /// <summary>Below 1 one sees through it.</summary>
    public float Alpha { get; set; } = 1;

    protected internal override void OnCreate()
    {
        if (Data == null)
            return;
        Material things = new(Shaders.Scenery) { Color = Color.White with { A = Alpha } }, leaves = new(Shaders.Leaves), ground = new(Shaders.Ground);
        ground.Set("_PathColor", new Color(Data.PathColor.X, Data.PathColor.Y, Data.PathColor.Z));
        foreach (var piece in Data.Pieces)
        {
            var shown = new SceneObject("piece", Node) { Layer = Owner.Layer }.AddComponent<MeshRenderer>();
            shown.Mesh = piece.ToMesh();
            shown.SharedMaterial = piece.Kind == SceneryKind.Ground ? ground : piece.Kind == SceneryKind.Thin ? leaves : things;
            shown.CastsShadows = piece.Kind == SceneryKind.Solid && Alpha >= 1;
        }
    }
}
