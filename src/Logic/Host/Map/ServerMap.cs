using LibCore.Running;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The map around the player in the world that is loaded. The rules change its lists in place and mark it unsaved.</summary>
public sealed partial class ServerMap : IServerMap
{
    /// <summary>Some 90 square kilometres. Every find writes them all, so whoever has walked for years would feel each one.</summary>
    private const int MostQuads = 1024;

    private static readonly PerGame<ServerMap?> Instance = new(() => null);

    private static readonly LogCat Log = new("Map");

    private readonly List<MapQuad> quads = new(16);

    // For quads and for what stands on them; each world counts for itself.
    private int nextId = 1;

    private ServerMap()
    {
    }

    public static ServerMap S => Instance.Value!;

    /// <summary>The world that is loaded.</summary>
    public MapLayerType CurrentLayer { get; private set; } = MapLayerType.Ground;

    public List<MapQuad> AllQuads => quads;

    public List<MapGlobalCreatureInfo> GlobalCreatures { get; private set; } = [];

    /// <summary>Contract givers that get a new contract as soon as their world is loaded; of both worlds.</summary>
    public List<ContractGiverInfo> UnprocessedContractGivers { get; private set; } = [];

    /// <summary>Of both worlds.</summary>
    public List<MapCapturedMineShaftState> CapturedMineShafts { get; private set; } = [];

    /// <summary>True when something has changed on the map since the last save. It is saved with the profile, or a find could be lost between the two.</summary>
    public bool HasUnsavedChanges { get; set; }

    IReadOnlyList<MapQuad> IServerMap.AllQuads => AllQuads;

    IReadOnlyList<MapGlobalCreatureInfo> IServerMap.GlobalCreatures => GlobalCreatures;

    public static void Create()
    {
        DebugEx.Assert(S == null);
        Instance.Value = new ServerMap();
    }

    public static void Destroy() => Instance.Value = null;

    public int GetNextId() => nextId++;

    /// <summary>When there are too many, the farthest go first, but none in which a mine shaft works for the player.</summary>
    public void AddQuads(IEnumerable<MapQuad> newQuads)
    {
        quads.AddRange(newQuads);
        int surplus = quads.Count - MostQuads;
        if (surplus <= 0)
            return;
        var player = ServerProfile.S.LastKnownPosition ?? quads[^1].Position;
        var farthest = quads.Where(x => !x.Dynamic.MineShafts.Exists(shaft => shaft.State == MineShaftStates.Active))
            .OrderByDescending(x => x.Position.DistanceToSq(player)).Take(surplus).ToHashSet();
        quads.RemoveAll(farthest.Contains);
    }

    public MapQuad? GetExistingQuad(long quadId) => quadId > 0 ? quads.Find(x => x.Id == quadId) : null;

    public MapQuad? GetExistingQuad(GeoCoordinates position) => GetExistingQuad(position.ToVector2());

    public MapQuad? GetExistingQuad(Position2 position2D) => quads.Find(x => x.Contains(position2D));

    public int GetCapturedMineShaftsCount() => CapturedMineShafts.Count(x => x.State == MineShaftStates.Active);

    public IReadOnlyList<MapCapturedMineShaftState> GetMineShaftStates() => CapturedMineShafts;

    public MapCapturedMineShaftState? GetMineShaftState(string? UID) => CapturedMineShafts.Find(x => x.UID == UID);

    public bool RemoveMineShaftState(string UID) => GetMineShaftState(UID) is { } state && CapturedMineShafts.Remove(state);

    public MapDuelistInfo? GetQuadDuelistWithoutBattleData()
    {
        if (ServerProfile.S.LastKnownPosition is not { } position)
            return null;

        var player = position.ToVector2f();
        int maxDistance = StaticData.S.Settings.MaxVisibleDistance;
        double nearest = (double)maxDistance * maxDistance;
        MapDuelistInfo? result = null;
        foreach (var quad in quads)
        {
            var toCentre = player - quad.Position.ToVector2f();
            foreach (var duelist in quad.Dynamic.Duelists)
            {
                double distance = (toCentre - duelist.Position).LengthSq;
                if (duelist.BattleData != null || distance > nearest || (result != null && distance == nearest))
                    continue;
                nearest = distance;
                result = duelist;
            }
        }

        return result;
    }
}
