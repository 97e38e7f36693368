using System.Numerics;

namespace ContentTool.Arenas;

/// <summary>Two colours under a name: side and top of stones, foot and crown of plants, foot and tip of crystals.</summary>
internal readonly record struct Tint(Vector3 Low, Vector3 High);
