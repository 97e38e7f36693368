using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using MapKit;

namespace Bench;

/// <summary>The map around a player who has just started the game: 25 tiles have to be there in half a second on four threads.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1)]
[MemoryDiagnoser]
public class MapFromColdStart
{
    [Params(1, 4)]
    public int Threads { get; set; }

    [Benchmark]
    public void Build25Tiles()
    {
        var source = new TownTiles();
        var middle = TutorialMap.Place.Tile;
        Parallel.For(
            0,
            25,
            new ParallelOptions { MaxDegreeOfParallelism = Threads },
            () => new TileMesher(),
            (i, _, mesher) =>
            {
                var id = middle.Neighbour((i % 5) - 2, (i / 5) - 2);
                mesher.Build(id, source.Read(id), "en");
                return mesher;
            },
            _ => { });
    }
}
