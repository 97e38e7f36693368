using System.Collections.Concurrent;
using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

/// <summary>A device whose answers a test chooses. Its files stay when the rules start again.</summary>
public class MemorySystemData : ISystemDataProvider
{
    private readonly DateTimeOffset start = LibCore.Running.MainThread.Current.Time.GetUtcNow();

    public ConcurrentDictionary<string, byte[]> Files { get; } = new();

    /// <summary>The names of files that the disk refuses to write.</summary>
    public HashSet<string> Unwritable { get; } = [];

    /// <summary>The names of files that the disk refuses to read.</summary>
    public HashSet<string> Unreadable { get; } = [];

    public Dictionary<GeoCoordinates, List<MapPointOfInterestGeoData>> PointsOfInterest { get; } = [];

    public string DeviceId { get; set; } = "test";

    public Platform PlatformId => Platform.Android;

    public string NetworkClientVersion => "1";

    public int BuildVersion { get; set; } = 131;

    public int LastOnlineBuildVersion { get; set; }

    public string SettledLobbyProfile { get; set; } = "";

    public bool CanShowDuelists { get; set; } = true;

    public string GameDataVersion { get; set; } = "";

    public string PersistentDataPath { get; set; } = "/nowhere";

    public GeoCoordinates? LastPlayerPosition { get; set; } = new GeoCoordinates(52.5314, 13.2963);

    public short DuelsNextVariantIndex { get; set; }

    public short MatchmakingNextVariantIndex { get; set; }

    public float GameTime => (float)(LibCore.Running.MainThread.Current.Time.GetUtcNow() - start).TotalSeconds;

    public bool IsBattleRunning { get; set; }

    public int AltProfileIndex { get; set; }

    public bool ForbidProfileUpload { get; set; }

    public bool ShowsCampaign { get; set; } = true;

    public HashSet<string> BadNicknames { get; } = [];

    public bool UsesStars { get; set; }

    public int CooperativeEventProgress { get; set; }

    public HashSet<long> CompletedCooperativeEvents { get; } = [];

    public virtual bool CanShowCampaign(bool wasTutorialCompleted, int playerLevel) => ShowsCampaign;

    public virtual List<MapPointOfInterestGeoData>? GetPointsOfIterestForQuad(GeoCoordinates quadPosition) =>
        PointsOfInterest.GetValueOrDefault(quadPosition);

    public virtual string[] GetProfileFileNames() =>
        [.. Files.Keys.Where(x => x.StartsWith("profile", StringComparison.Ordinal) && x.EndsWith(".data", StringComparison.Ordinal))];

    public bool IsValidNickname(string text) => !BadNicknames.Contains(text);

    public string GenerateNickname(long playerId) => "Player_" + playerId;

    public float GetDuelConsecutiveVictoriesBattlePowerMultiplier(Random random, int consecutiveVictories) => 1;

    public long GetDuelRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList) =>
        GetMineShaftBattleRandomSuitableCreatureId(random, sourceCreatureDataRef, exceptionIdsList);

    public bool CanUseStarsInDuelDataGeneration() => UsesStars;

    public virtual long GetMineShaftBattleRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList)
    {
        var source = StaticData.S.Creatures[sourceCreatureDataRef];
        var suitable = StaticData.S.Creatures.Values
            .Where(x => x.AvailableToPlayer && x.CreatureType == source.CreatureType && x.Rarity == source.Rarity && !exceptionIdsList.Contains(x.DataId))
            .ToList();
        return suitable.Count == 0 ? -1 : suitable[random.Next(suitable.Count)].DataId;
    }

    public bool CanUseStarsInMineShaftBattleDataGeneration() => UsesStars;

    public bool IsCooperativeEventCompleted(long dataRef) => CompletedCooperativeEvents.Contains(dataRef);

    public int GetCurrentPlayerCooperativeEventProgress() => CooperativeEventProgress;

    public virtual bool FileExists(string fileName) => Files.ContainsKey(fileName);

    public virtual Stream ReadFile(string fileName) =>
        Unreadable.Contains(fileName) ? throw new IOException("The disk is damaged")
        : Files.TryGetValue(fileName, out byte[]? bytes) ? new MemoryStream(bytes, writable: false)
        : throw new FileNotFoundException(fileName);

    public virtual Stream WriteFile(string fileName) =>
        Unwritable.Contains(fileName) ? throw new IOException("The disk is full") : new MemoryFile(bytes => Files[fileName] = bytes);

    public virtual void DeleteFile(string fileName) => Files.TryRemove(fileName, out _);

    public virtual void DeleteFolder(string folderName) =>
        Files.Keys.Where(x => x.StartsWith(folderName + "/", StringComparison.Ordinal)).ForEach(x => Files.TryRemove(x, out _));

    private sealed class MemoryFile(Action<byte[]> close) : MemoryStream
    {
        protected override void Dispose(bool disposing)
        {
            if (disposing)
                close(ToArray());
            base.Dispose(disposing);
        }
    }
}
