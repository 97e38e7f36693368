using System.Numerics;

namespace ContentTool.Models;

/// <summary>
/// Definitions are right-handed, with a model's left side at +x; the game is left-handed. Turning the x axis round leads from one to the
/// other and back. Triangles keep their order: what was counter-clockwise from outside still is.
/// </summary>
public static class GameSpace
{
    public static Vector3 Convert(Vector3 v) => v with { X = -v.X };

    public static Quaternion Convert(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
}
