using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>An attachment point set by hand.</summary>
public sealed record NamedPoint(string Name, int Bone, Vector3 Position, Quaternion Turn);
