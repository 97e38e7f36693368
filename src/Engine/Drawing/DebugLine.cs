using System.Numerics;

namespace SceneEngine;

/// <summary>A thin line for whoever builds the game.</summary>
public readonly record struct DebugLine(Vector3 Start, Vector3 End, Color Color);
