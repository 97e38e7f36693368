using System.Numerics;

namespace SceneEngine;

/// <summary>One particle as it is to be drawn now, in the world.</summary>
/// <param name="Direction">Where it flies; of unit length, or zero while it stands.</param>
/// <param name="Size">Half its width.</param>
/// <param name="Turn">Radians, counter-clockwise.</param>
public readonly record struct ParticleQuad(Vector3 Position, Vector3 Direction, float Size, float Turn, Color Color);
