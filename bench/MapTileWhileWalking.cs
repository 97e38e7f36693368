/*
 * Times the two halves of making a map tile apart from each other: Generate reads a piece from the
 * source, and Mesh turns a piece that Read fetched beforehand into triangles. Both use the same
 * tile, and the mesher is kept between calls.
 */
using BenchmarkDotNet.Attributes;
using MapKit;

namespace Bench;

/// <summary>One tile while the player walks.</summary>
[MemoryDiagnoser]
public class MapTileWhileWalking
{
    private readonly TownTiles source = new();
    private readonly TileMesher mesher = new();
    private readonly TileId id = TutorialMap.Place.Tile;
    private TilePiece piece = null!;

    [GlobalSetup]
    public void Read() => piece = source.Read(id)!;

    [Benchmark]
    public TilePiece? Generate() => source.Read(id);

    [Benchmark]
    public int Mesh()
    {
        var mesh = mesher.Build(id, piece, "en");
        int triangles = 0;
        for (var layer = MeshLayer.Land; layer < MeshLayer.Count; layer++)
        {
            foreach (var part in mesh[layer])
            {
                // Three indices make a triangle, so a part with 300 indices adds 100.
                triangles += part.IndexCount / 3;
                part.Release();
            }
        }

        return triangles;
    }
}
