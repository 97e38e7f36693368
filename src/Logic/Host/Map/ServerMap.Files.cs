using System.Text;
using LibCore.Files;
using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

public sealed partial class ServerMap
{
    private const string SharedDynamicDataFileName = "map_dynamic_shared.data";

    // A large map is written within a second of every find, so its room is kept.
    private readonly MemoryStream buffer = new();

    private string CurrentStaticDataFileName => "map_static" + LayerSuffix;

    private string CurrentDynamicDataFileName => "map_dynamic" + LayerSuffix;

    private string LayerSuffix => CurrentLayer == MapLayerType.Ground ? ".data" : $"_{CurrentLayer}.data";

    /// <summary>Leaves one world for the other.</summary>
    public void SetLayer(MapLayerType layer)
    {
        if (layer == CurrentLayer)
            return;
        SaveDynamicLocal();
        SaveSharedLocal();
        Log.Log($"CurrentLayer {CurrentLayer}->{layer}");
        CurrentLayer = layer;
        LoadOrCreateLocal(forceClear: false);
    }

    /// <param name="forceClear">Forget everything, also what both worlds share.</param>
    public void LoadOrCreateLocal(bool forceClear)
    {
        var shared = forceClear ? new MapDynamicSharedData() : ReadShared();
        if (forceClear || !TryLoad(shared))
            CreateLayer(shared);
    }

    /// <summary>Begins the loaded world's map anew. What belongs to the other world stays.</summary>
    public void RecreateCurrentLayer() => CreateLayer(Shared());

    public void SaveChanges()
    {
        if (!HasUnsavedChanges)
            return;
        SaveDynamicLocal();
        SaveSharedLocal();
        HasUnsavedChanges = false;
    }

    public void SaveStaticLocal() => Save(
        CurrentStaticDataFileName, "Static caching", s => MapSerialization.WriteStaticMap(s, [.. quads.Select(x => x.Static)]));

    public void SaveDynamicLocal()
    {
        var data = new MapDynamicStorageData
        {
            nextId = nextId,
            globalCreatures = GlobalCreatures,
            quads = [.. quads.Select(x => x.Dynamic)],
        };
        Save(CurrentDynamicDataFileName, "Dynamic caching", s => MapSerialization.WriteDynamicMap(s, data));
    }

    public void SaveSharedLocal() =>
        Save(SharedDynamicDataFileName, "Dynamic shared caching", s => MapSerialization.WriteDynamicMap(s, Shared()));

    private void Save(string fileName, string what, Action<BinaryWriter> write)
    {
        buffer.SetLength(0);
        using (var writer = new BinaryWriter(buffer, Encoding.UTF8, leaveOpen: true))
            write(writer);
        Server.S.Files.WriteAsync(fileName, buffer.ToArray(), $"{what} write error ({fileName}): ").RunInParrallel(configureAwait: true);
    }

    /// <summary>A file that is gone or can't be read gives way to the one before it; otherwise the mines that work for the player would be lost.</summary>
    private static T? Read<T>(string fileName, Func<BinaryReader, T?> read)
        where T : class
    {
        string before = fileName + SafeFile.OldEnding;
        if (!Server.S.Files.Exists(fileName))
            return Server.S.Files.Exists(before) ? ReadOne(before) : null;
        try
        {
            return ReadOne(fileName);
        }
        catch (BinSerializationException ex) when (Server.S.Files.Exists(before))
        {
            Log.LogWarning($"Map caching read error ({fileName}): {ex.Message}");
            return ReadOne(before);
        }

        T? ReadOne(string name) => BinSerializationException.Guard(() =>
        {
            using var reader = new BinaryReader(new MemoryStream(Server.S.Files.Read(name)));
            return read(reader);
        });
    }

    private static MapDynamicSharedData ReadShared()
    {
        try
        {
            return Read(SharedDynamicDataFileName, MapSerialization.ReadDynamicMap<MapDynamicSharedData>) ?? new MapDynamicSharedData();
        }
        catch (BinSerializationException ex)
        {
            Log.LogWarning($"Map caching read error ({SharedDynamicDataFileName}): {ex.Message}");
            return new MapDynamicSharedData();
        }
    }

    private MapDynamicSharedData Shared() =>
        new() { unprocessedContractGivers = UnprocessedContractGivers, capturedMineShafts = CapturedMineShafts };

    private bool TryLoad(MapDynamicSharedData shared)
    {
        try
        {
            if (Read(CurrentStaticDataFileName, MapSerialization.ReadStaticMap) is { } geometry
                && Read(CurrentDynamicDataFileName, MapSerialization.ReadDynamicMap<MapDynamicStorageData>) is { } content)
            {
                Install(geometry, content, shared);
                return true;
            }

            Log.Log("Profile changed - creating new map");
        }
        catch (Exception ex)
        {
            Log.LogWarning($"Map caching read error ({CurrentStaticDataFileName}) and ({CurrentDynamicDataFileName}): {ex.Message}");
        }

        return false;
    }

    private void CreateLayer(MapDynamicSharedData shared)
    {
        Log.Log($"New map created ({CurrentStaticDataFileName}) and ({CurrentDynamicDataFileName})");
        shared.RemoveDataByLayer(CurrentLayer);
        Install([], new MapDynamicStorageData(), shared);
        SaveStaticLocal();
        SaveDynamicLocal();
        SaveSharedLocal();
    }

    /// <summary>
    /// The geometry may be newer than the content, when the game ended between the two files: quads without content start empty, and no
    /// number is given out twice.
    /// </summary>
    private void Install(MapQuadStaticInfo[] geometry, MapDynamicStorageData content, MapDynamicSharedData shared)
    {
        var contents = content.quads.ToLookup(x => x.Id);
        quads.Clear();
        quads.AddRange(geometry.Select(part => new MapQuad
        {
            Static = part,
            Dynamic = contents[part.Id].FirstOrDefault(x => x.UsedPoints.Length == part.Points.Length)
                ?? new MapQuadDynamicInfo { Id = part.Id, UsedPoints = new bool[part.Points.Length] },
        }));

        nextId = Math.Max(content.nextId, geometry.Select(x => x.Id).DefaultIfEmpty().Max() + 1);
        GlobalCreatures = content.globalCreatures;
        UnprocessedContractGivers = shared.unprocessedContractGivers;
        CapturedMineShafts = shared.capturedMineShafts;
        ResetContractGivers();
        RemoveWorkedOutMineShafts();
        ReopenForgottenMineShafts();
        if (BringTimesBack())
        {
            SaveDynamicLocal();
            SaveSharedLocal();
        }
    }

    /// <summary>
    /// The clock may have been ahead: a place rests no longer than its kind does, and no mine shaft begins to work later than now. True when there was any.
    /// </summary>
    private bool BringTimesBack()
    {
        long now = GameplayTime.UtcTicks;
        bool wasAhead = false;
        foreach (var place in quads.SelectMany(x => x.Dynamic.PointsOfInterest))
        {
            long latest = now + DataTime.Seconds(StaticData.S.GetPOIData(place.Type, allowUnusedTypeProcessing: true)?.CooldownSeconds ?? 0).Ticks;
            wasAhead |= place.CooldownEndTimeUTC > latest;
            place.CooldownEndTimeUTC = Math.Min(place.CooldownEndTimeUTC, latest);
        }

        foreach (var shaft in CapturedMineShafts)
        {
            if (!StaticData.S.MineShafts.TryGetValue(shaft.DataRef, out var data) || shaft.GetStart(data) - now is not (> 0 and var ahead))
                continue;
            wasAhead = true;
            shaft.ExpirationTimeUtc -= ahead;
            shaft.NextMiningPeriodUtc -= ahead;
        }

        return wasAhead;
    }

    private void ResetContractGivers()
    {
        long now = GameplayTime.UtcTicks;
        UnprocessedContractGivers.RemoveAll(x => x.DataExpirationTimeUtcTicks < now || TryReset(x.UID));

        bool TryReset(string uid)
        {
            var giver = quads.SelectMany(x => x.Dynamic.ContractGivers).FirstOrDefault(x => x.GeneratedContractUID == uid);
            if (giver == null)
                return false;
            giver.GeneratedContractUID = "";
            giver.ContractTemplateDataRef = 0;
            return true;
        }
    }

    /// <summary>Their points are free for others.</summary>
    private void RemoveWorkedOutMineShafts()
    {
        CapturedMineShafts.RemoveAll(state => state.State == MineShaftStates.PendingRemoval && quads.Exists(quad => TryRemove(quad.Dynamic, state.UID)));

        static bool TryRemove(MapQuadDynamicInfo content, string uid)
        {
            if (content.MineShafts.Find(x => x.GeneratedMineShaftUID == uid) is not { } shaft)
                return false;
            content.UsedPoints[shaft.PositionIndex] = false;
            return content.MineShafts.Remove(shaft);
        }
    }

    /// <summary>When the file with their work was lost, they can be won again. Otherwise they would stand there for good and be of no use.</summary>
    private void ReopenForgottenMineShafts()
    {
        foreach (var shaft in quads.SelectMany(x => x.Dynamic.MineShafts))
        {
            if (shaft.State == MineShaftStates.Active && shaft.GeneratedMineShaftUID is { Length: > 0 } uid && GetMineShaftState(uid) == null)
                shaft.State = MineShaftStates.Protected;
        }
    }
}
