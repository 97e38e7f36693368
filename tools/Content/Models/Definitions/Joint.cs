using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>A bone: its joint's place at rest and the bone it hangs on (-1: none).</summary>
public sealed record Joint(string Name, int Parent, Vector3 Position);
