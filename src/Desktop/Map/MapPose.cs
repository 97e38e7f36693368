using System.Numerics;

namespace Desktop.Map;

/// <summary>How the camera looks at the player: from behind, a point somewhat ahead of him in the middle.</summary>
/// <param name="Distance">Metres from that point.</param>
/// <param name="Pitch">Degrees down.</param>
/// <param name="FieldOfView">Degrees from the lower to the upper edge.</param>
/// <param name="Ahead">Metres from the player to the point.</param>
internal readonly record struct MapPose(float Distance, float Pitch, float FieldOfView, float Ahead)
{
    public static MapPose Of(string name) => name switch
    {
        "near" => new(28, 16, 50, 7),
        "normal" => new(60, 21, 55, 15),
        "far" => new(110, 34, 55, 22),
        "overview" => new(200, 48, 50, 30),
        _ => throw new ArgumentException($"No pose '{name}': near, normal, far or overview", nameof(name)),
    };

    /// <param name="player">In the game's space.</param>
    /// <param name="heading">Degrees from north over east.</param>
    public MapCamera LookAt(Vector3 player, float heading)
    {
        var (sin, cos) = MathF.SinCos(heading * MathF.PI / 180);
        var (down, level) = MathF.SinCos(Pitch * MathF.PI / 180);
        var target = player + new Vector3(sin * Ahead, 3, cos * Ahead);
        return new(target + (new Vector3(-sin * level, down, -cos * level) * Distance), target, FieldOfView);
    }
}
