/*
 * Turns its node on each late update, after ordinary updates, along the direction from the camera
 * to the node, or by the camera's own forward and up for Axis.All. The targetCamera goes before
 * the stage's main camera; with neither, the node keeps its rotation.
 */
namespace OrvikClient.Helpers;

/// <summary>Turns an object to the camera: about one axis, or all the way as the camera stands.</summary>
public sealed class RotateToCamera : Component
{
    private readonly Camera? targetCamera;
    private readonly Axis axis = Axis.axisY;

    public enum Axis
    {
        axisX = 0,
        axisY = 1,
        axisZ = 2,
        All = 3,
    }

    protected override void OnLateUpdate()
    {
        if ((targetCamera.OrNone() ?? Engine.Stage.MainCamera) is not { } camera)
            return;
        if (axis == Axis.All)
        {
            Node.LocalRotation = Rotation.Look(camera.Node.Forward, camera.Node.Up);
            return;
        }

        // Zeroing Y leaves the horizontal direction, so a difference in height has no effect.
        var away = (Node.Position - camera.Node.Position) with { Y = 0 };
        Node.LocalRotation = Rotation.Look(away, axis switch
        {
            Axis.axisX => -Vector3.UnitX,
            Axis.axisY => Vector3.UnitY,
            _ => Vector3.UnitZ,
        });
    }
}
