/*
 * Measures how long draining the main thread takes while the map's background workers run. The
 * clock is virtual, so time passes only when a benchmark advances it. Start prepares a server with
 * the tutorial completed, loads a square of locations around the player and lets 200 seconds go
 * by. Second and Refresh differ only in how far they move the clock before they call Pump.
 */
using BenchmarkDotNet.Attributes;
using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;
using TestBed;

namespace Bench;

/// <summary>
/// How long the rules' workers hold the main thread with 1,000 quads of a real map: in a second on average, and when the whole map's turn comes.
/// </summary>
[InProcess, MemoryDiagnoser]
public class MapRefreshBench
{
    /// <summary>
    /// 32 by 32 locations make 1,024, with 300 between neighbours.
    /// </summary>
    private const int Side = 32;
    private const double QuadSize = 300;

    private readonly VirtualClock clock = new();
    private readonly RecordingConnection client = new();

    private static ILocalServerConnection Rules => Server.S.ServerConnection;

    [GlobalSetup]
    public void Start()
    {
        MainThread.Install(clock, seed: 1);
        FastSerializer.Init(force: false);
        Localizer.Init(TestResources.Load("_localization"), forceReload: false);
        var system = new MemorySystemData();
        Server.Create(system, client);
        Server.S.ApplicationActive = true;
        Server.S.LoadStaticData(TestResources.Load("_gameData"));
        Server.S.LoadDefaultRemoteData(TestResources.Load("_remoteData"));
        Rules.InitFromRemoteProfile(Rules.CreateLocalProfile(save: false), autoCreateNew: false);
        Rules.SetTutorialStep(TutorialStep.Completed);
        ServerProfile.S.Progress.Level = 20;
        var home = system.LastPlayerPosition!.Value.ToVector2();
        // The offsets run from -16 to 15 steps, which is -4800 to 4500 around the player on both
        // axes.
        Rules.LoadQuadsForLocations(
            [.. from x in Enumerable.Range(-Side / 2, Side) from y in Enumerable.Range(-Side / 2, Side) select (home + new Position2(x * QuadSize, y * QuadSize)).ToGlobal()]);
        Rules.StartBgWorkers();
        // Works off what loading has set going, so that it does not fall into the measured calls.
        for (int i = 0; i < 200; i++)
            Second();
        Console.WriteLine($"// {ServerMap.S.AllQuads.Count} quads, {ServerMap.S.AllQuads.Sum(x => x.Dynamic.Creatures.Count)} creatures");
    }

    [Benchmark]
    public void Second()
    {
        clock.Advance(TimeSpan.FromSeconds(1));
        Pump();
    }

    [Benchmark]
    public void Refresh()
    {
        clock.Advance(TimeSpan.FromSeconds(StaticData.S.Settings.MapGroupsUpdateFreqSec));
        Pump();
    }

    private void Pump()
    {
        // Work that runs may queue more, so this goes on until a pass finds nothing. Forgetting
        // after each pass keeps the recorded messages from piling up.
        while (MainThread.Current.Pump() > 0)
            client.Forget();
    }
}
