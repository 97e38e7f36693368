using SceneEngine.Models;

namespace SceneEngine;

/// <summary>Shows the surroundings of a scene, on the object's own layer.</summary>
public sealed class Scenery : Component
{
    public SceneryData? Data { get; set; }

    protected internal override void OnCreate()
    {
        if (Data == null)
            return;
        var things = new Material(Shaders.Scenery);
        var ground = new Material(Shaders.Ground);
        ground.Set("_PathColor", new Color(Data.PathColor.X, Data.PathColor.Y, Data.PathColor.Z));
        foreach (var piece in Data.Pieces)
        {
            var shown = new SceneObject("piece", Node) { Layer = Owner.Layer }.AddComponent<MeshRenderer>();
            (shown.Mesh, shown.SharedMaterial, shown.CastsShadows) = (piece.ToMesh(), piece.IsGround ? ground : things, piece.CastsShadows);
        }
    }
}
