using System.Numerics;
using ContentTool.Arenas.Building;

namespace ContentTool.Arenas;

/// <summary>One part of a tree, a bush, a mushroom or a cloud, with its own four colours.</summary>
/// <param name="TakesTint">It has the colours that the arena gives the plant.</param>
public sealed record PlantPart(SceneryMesh Mesh, Vector3[] Colours, bool TakesTint, bool IsFoliage, bool Glows);
