using LibCore.Running;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>
/// What the lobby last sent is kept for the next start of the same build. Until a lobby has sent something, the game's own defaults hold.
/// </summary>
public sealed partial class StaticData
{
    private const string CacheFileName = "remoteData.cache";

    private const int DaysOfAWeek = 7;

    private static readonly PerGame<Action<GameDataInfo>?> RemoteChanged = new(() => null);

    private GameDataInfo remoteGameData;

    /// <summary>Raised after the remote game data was replaced.</summary>
    public static event Action<GameDataInfo> OnRemoteGameDataChanged
    {
        add => RemoteChanged.Value += value;
        remove => RemoteChanged.Value -= value;
    }

    /// <summary>Events, news, offers and prizes, as the lobby last sent them.</summary>
    public GameDataInfo RemoteGameData
    {
        get => remoteGameData;
        set
        {
            remoteGameData = value;
            SaveRemoteGameData();
            WithholdPaid(value.BonusPacks);
            RemoteChanged.Value.TellEach(value);
        }
    }

    /// <summary>
    /// Holds as long as nothing from a lobby is there, and always for whoever plays at home. Without a lobby nobody starts an event again: what is over
    /// runs this week.
    /// </summary>
    public void SetDefaultRemoteGameData(GameDataInfo value, bool isAtHome = false)
    {
        if (remoteGameData.IsValid() && !isAtHome)
            return;

        // What the player has done for the common event in a lobby still counts.
        value.Settings.ExorcismGlobalEventIteration = remoteGameData.Settings.ExorcismGlobalEventIteration;
        var now = GameplayTime.UtcNow;
        foreach (var gameEvent in value.GameEvents.Values.Where(x => x.StartDateUtc.AddHours(x.DurationHours) < now))
            gameEvent.StartDateUtc += TimeSpan.FromDays((now - gameEvent.StartDateUtc).Days / DaysOfAWeek * DaysOfAWeek);
        RemoteGameData = value;
    }

    /// <summary>Keeps what has been changed in it for the next start.</summary>
    public void SaveRemoteGameData()
    {
        if (remoteGameData.IsValid())
            WriteCache(remoteGameData);
    }

    private static GameDataInfo ReadCache()
    {
        try
        {
            if (!Server.S.Files.Exists(CacheFileName))
                return new GameDataInfo();
            using var reader = new BinaryReader(new MemoryStream(Server.S.Files.Read(CacheFileName)));
            int version = reader.ReadInt32();
            int build = Server.S.SystemData.BuildVersion;
            if (version != build)
            {
                Log.Log($"Version mismatch (cache={version} build={build}) - ignoring remote game data cache!");
                return new GameDataInfo();
            }

            var data = new GameDataInfo();
            data.Read(reader);
            Log.Log($"Successfully loaded remote game data from cache, last update time: {data.LastUpdateTime}");
            return data;
        }
        catch (Exception ex)
        {
            Log.LogWarning(ex.ToString());
            return new GameDataInfo();
        }
    }

    private static void WriteCache(GameDataInfo data)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(Server.S.SystemData.BuildVersion);
        data.Write(writer);
        WriteAsync(file.ToArray()).RunInParrallel(configureAwait: true);

        async Task WriteAsync(byte[] bytes)
        {
            await Server.S.Files.WriteAsync(CacheFileName, bytes, "Remote game data cache write error: ");
            Log.Log($"Successfully updated remote game data, last update time: {data.LastUpdateTime}");
        }
    }
}
