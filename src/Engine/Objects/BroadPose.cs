using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Where something stands while the screen is broad: <c>&lt;Object pos="0 0 5"&gt;&lt;BroadPose pos="9 0 0"/&gt;&lt;/Object&gt;</c>.
/// On other screens it stands where its element says.
/// </summary>
public sealed class BroadPose : Component
{
    [NotCopied]
    private (Vector3 Place, Quaternion Rotation, Vector3 Scale)? usual;

    public Vector3 Pos { get; set; }

    public Vector3 Rot { get; set; }

    public float Scale { get; set; } = 1;

    protected internal override void OnEnable() => Fit();

    protected internal override void OnUpdate() => Fit();

    private void Fit()
    {
        if (Engine.Screen.IsBroad == usual.HasValue)
            return;
        if (usual is { } had)
        {
            (Node.LocalPosition, Node.LocalRotation, Node.LocalScale) = had;
            usual = null;
            return;
        }

        usual = (Node.LocalPosition, Node.LocalRotation, Node.LocalScale);
        (Node.LocalPosition, Node.LocalEuler, Node.LocalScale) = (Pos, Rot, new Vector3(Scale));
    }
}
