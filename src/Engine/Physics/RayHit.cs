using System.Numerics;

namespace SceneEngine;

/// <summary>Where a ray met something.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
