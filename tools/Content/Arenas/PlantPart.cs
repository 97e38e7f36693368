using System.Numerics;
using ContentTool.Arenas.Building;

namespace ContentTool.Arenas;

/// <summary>One part of a tree, a bush, a mushroom or a cloud, with its own four colours.</summary>
/// <param name="FarMesh">The same for the distance.</param>
/// <param name="TakesTint">It has the colours that the arena gives the plant.</param>
public sealed record PlantPart(SceneryMesh Mesh, SceneryMesh FarMesh, Vector3[] Colours, bool TakesTint, bool IsFoliage, bool Glows);
