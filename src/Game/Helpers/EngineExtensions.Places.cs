/*
 * Writes parts of a node's position, rotation or scale, reading the present value first where
 * other parts are to stay. The plain position setters work in the parent's space and the SetGlobal
 * ones in world space, so the same number can mean different places under a moved parent. Angles
 * are local Euler angles in degrees.
 */
namespace OrvikClient.Helpers;

/// <summary>Single coordinates and angles of nodes; those not named stay as they are.</summary>
public static partial class EngineExtensions
{
    public static void SetX(this Node node, float x) => node.LocalPosition = node.LocalPosition with { X = x };

    public static void SetY(this Node node, float y) => node.LocalPosition = node.LocalPosition with { Y = y };

    public static void SetZ(this Node node, float z) => node.LocalPosition = node.LocalPosition with { Z = z };

    public static void SetXY(this Node node, Vector2 v) => node.SetXY(v.X, v.Y);

    public static void SetXY(this Node node, float x, float y) => node.LocalPosition = new Vector3(x, y, node.LocalPosition.Z);

    /// <summary>
    /// The height is read back and kept, which suits moves along the ground.
    /// </summary>
    public static void SetXZ(this Node node, float x, float z) => node.LocalPosition = new Vector3(x, node.LocalPosition.Y, z);

    public static void SetGlobalX(this Node node, float x) => node.Position = node.Position with { X = x };

    public static void SetGlobalY(this Node node, float y) => node.Position = node.Position with { Y = y };

    public static void SetGlobalZ(this Node node, float z) => node.Position = node.Position with { Z = z };

    public static void SetGlobalXY(this Node node, Vector2 pos) => node.SetGlobalXY(pos.X, pos.Y);

    public static void SetGlobalXY(this Node node, float x, float y) => node.Position = new Vector3(x, y, node.Position.Z);

    /// <summary>
    /// All three coordinates are given, so nothing of the old position is kept.
    /// </summary>
    public static void SetGlobalXYZ(this Node node, Vector2 posXY, float z) => node.Position = new Vector3(posXY, z);

    public static void SetRotationX(this Node node, float deg) => node.LocalEuler = node.LocalEuler with { X = deg };

    public static void SetRotationY(this Node node, float deg) => node.LocalEuler = node.LocalEuler with { Y = deg };

    public static void SetRotationZ(this Node node, float deg) => node.LocalEuler = node.LocalEuler with { Z = deg };

    public static float GetRotationZ(this Node node) => node.LocalEuler.Z;

    /// <summary>
    /// One factor goes to all three axes, so earlier differences between them are lost.
    /// </summary>
    public static void SetLocalScale(this Node node, float s) => node.LocalScale = new Vector3(s);

    /// <summary>
    /// X stands for the whole scale: (2, 3, 4) gives 2, so the result describes only evenly scaled
    /// nodes fully.
    /// </summary>
    public static float GetLocalScale(this Node node) => node.LocalScale.X;
}
