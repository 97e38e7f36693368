/*
 * Times single operations of the rules on the main thread, with a server whose system data is in
 * memory. Start builds the state once: a completed tutorial, a changed collection and 1,000
 * made-up quads. Each benchmark except Second ends with Finish, so that the work an operation
 * queues is measured with it. Chest and Catch go round the quads through NextQuad and restore what
 * they use, so that later calls find the same state.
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
/// How long the rules hold the main thread for a player who has been everywhere: 1,000 quads are loaded, and the collection is full.
/// Files are written aside.
/// </summary>
[InProcess, MemoryDiagnoser]
public class RulesBench
{
    private const long FreeBomb = 60101;
    private const int QuadCount = 1000;

    private readonly RecordingConnection client = new();
    private int next;

    private static ILocalServerConnection Rules => Server.S.ServerConnection;

    [GlobalSetup]
    public void Start()
    {
        MainThread.Install(TimeProvider.System, seed: 1);
        FastSerializer.Init(force: false);
        Localizer.Init(TestResources.Load("_localization"), forceReload: false);
        Server.Create(new MemorySystemData(), client);
        Server.S.LoadStaticData(TestResources.Load("_gameData"));
        Server.S.LoadDefaultRemoteData(TestResources.Load("_remoteData"));
        Rules.InitFromRemoteProfile(Rules.CreateLocalProfile(save: false), autoCreateNew: false);
        Rules.SetTutorialStep(TutorialStep.Completed);
        Rules.CheatAsync("change-creatures", "0,50");
        // The quads are handed to the map directly. NextQuad indexes AllQuads up to QuadCount, so
        // at least that many must be there.
        ServerMap.S.AddQuads(Enumerable.Range(1, QuadCount).Select(CreateQuad));
        // Does once what is due after the start, so that the measured calls of Second find nothing
        // changed.
        Second();
        Finish();
    }

    /// <summary>What the client asks for every second. As long as nothing has changed, it creates nothing.</summary>
    [Benchmark]
    public void Second()
    {
        Rules.UpdateLongBonusAsync();
        Rules.CheckAndUpdateShopItemsAsync();
        Rules.TryUpdateChaosDungeonArenaMode();
        Rules.UpdateIncubationAsync();
        Rules.TryRestoreSearchingAttemptsAsync(force: false);
        Rules.TrySaveProfile(force: false, out _, out _, out _);
    }

    /// <summary>What follows every change within a second.</summary>
    [Benchmark]
    public void Save()
    {
        Rules.TrySaveProfile(force: true, out _, out _, out _);
        Finish();
    }

    [Benchmark]
    public void Purchase()
    {
        Rules.PurchaseItemAsync(FreeBomb, videoViewed: false);
        Finish();
    }

    [Benchmark]
    public void Chest()
    {
        var chest = NextQuad().Dynamic!.Chests![0];
        // After 1,000 calls the same chest comes round again; closing it first gives each call a
        // closed chest to open.
        chest.IsOpened = false;
        Rules.OpenChestAsync(chest.ToDesc());
        Finish();
    }

    [Benchmark]
    public void Catch()
    {
        var creatures = NextQuad().Dynamic!.Creatures!;
        var creature = creatures[^1];
        Rules.CreatureCatchBeginAsync(new CreatureCatchBeginReq { DataRef = creature.DataRef, MapInstance = creature.ToDesc() });
        Rules.CreatureCatchCompletedAsync(
            new CreatureCatchCompletedReq { IsCatched = true, DataRefToReward = creature.DataRef, DataRefToAdd = creature.DataRef });
        // Gives back the creature that the catch has taken. It goes to the end, where the next
        // visit looks for it; otherwise the twelve of a quad would run out.
        creatures.Add(creature);
        Finish();
    }

    /// <summary>
    /// The ids stay distinct across quads, since each has a hundred to itself: quad 7 has chest 700
    /// and creatures 701 to 712. Points and UsedPoints have the same length, so each point has its
    /// mark.
    /// </summary>
    private static MapQuad CreateQuad(int id) => new()
    {
        Static = new MapQuadStaticInfo { Id = id, Points = new Position2f[100] },
        Dynamic = new MapQuadDynamicInfo
        {
            Id = id,
            UsedPoints = new bool[100],
            Creatures = [.. Enumerable.Range(1, 12).Select(x => new MapCreatureInfo { Id = id * 100 + x, QuadId = id, DataRef = 1 })],
            Chests = [new MapChestInfo { Id = id * 100, QuadId = id, DataRef = StaticData.S.Chests.Keys.First() }],
            Groups = [new MapGroupInfo { Id = 1 }, new MapGroupInfo { Id = 2 }, new MapGroupInfo { Id = 3 }],
        },
    };

    /// <summary>
    /// Goes round the quads, so that successive calls touch different ones: the calls 0 and 1000
    /// get the same quad.
    /// </summary>
    private MapQuad NextQuad() => ServerMap.S.AllQuads[next++ % QuadCount];

    /// <summary>Lets the operation and its announcements come to their end.</summary>
    private void Finish()
    {
        while (MainThread.Current.Pump() > 0)
            client.Forget();
        // The loop body is skipped when nothing was queued, so messages sent directly by the
        // operation are dropped here.
        client.Forget();
    }
}
