using System.Numerics;

namespace SceneEngine;

/// <summary>The triangles that a packed <see cref="Sprite"/> covers.</summary>
/// <param name="Vertices">In pixels from the pivot, y pointing up.</param>
/// <param name="TexturePlaces">0 to 1 of the texture, for each vertex.</param>
/// <param name="Triangles">Three vertices each.</param>
public sealed record SpriteOutline(Vector2[] Vertices, Vector2[] TexturePlaces, ushort[] Triangles);
