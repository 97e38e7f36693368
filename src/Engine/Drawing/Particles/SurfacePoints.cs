using System.Numerics;

namespace SceneEngine;

/// <summary>Random places on what a renderer shows.</summary>
internal static class SurfacePoints
{
    /// <summary>A vertex of the mesh, or of the model in its present pose; none for other renderers.</summary>
    public static Vector3? Pick(Renderer renderer, Random luck)
    {
        switch (renderer)
        {
            case MeshRenderer { Mesh.Positions.Length: > 0 } shown:
                return shown.Node.ToWorldPoint(shown.Mesh.Positions.Span[luck.Next(shown.Mesh.Positions.Length)]);
            case ModelRenderer { Model.Body: { Positions.Length: > 0 } body } shown:
                int vertex = luck.Next(body.Positions.Length);
                var place = Vector3.Zero;
                for (int i = 0; i < 4 && vertex * 4 + i < body.BoneIds.Length; i++)
                    place += Vector3.Transform(body.Positions[vertex], shown.Pose!.Skin[body.BoneIds[vertex * 4 + i]]) * body.BoneWeights[vertex][i];
                return shown.Node.ToWorldPoint(place);
            default:
                return null;
        }
    }
}
