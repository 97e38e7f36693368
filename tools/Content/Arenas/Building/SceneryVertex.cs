using System.Numerics;

namespace ContentTool.Arenas.Building;

/// <summary>A point of the scenery with everything it shows; see <see cref="SceneEngine.Models.SceneryPiece"/>.</summary>
public readonly record struct SceneryVertex(Vector3 Position, Vector3 Normal, Vector3 Color, float Shade = 1, float Sway = 0,
    float Glow = 0);
