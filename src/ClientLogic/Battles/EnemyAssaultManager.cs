using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The duelist who waits to take revenge on the player; a restart of the game doesn't put him off.</summary>
public static class EnemyAssaultManager
{
    private const string CacheFileName = "assaultData.cache";

    private static readonly LogCat Log = new("EnemyAssaultManager");
    private static readonly PerGame<FullDuelistBattleData?> Opponent = new(() => null);
    private static readonly PerGame<Action<FullDuelistBattleData?>?> DataChanged = new(() => null);

    public static event Action<FullDuelistBattleData?> OnDataChanged
    {
        add => DataChanged.Value += value;
        remove => DataChanged.Value -= value;
    }

    public static FullDuelistBattleData? Data
    {
        get => Opponent.Value;
        set
        {
            Opponent.Value = value;
            SaveData(value);
            DataChanged.Value?.Invoke(value);
        }
    }

    /// <summary>Called once at the start of the game.</summary>
    public static void Initialize()
    {
        Opponent.Value = null;
        if (!Server.S.Files.Exists(CacheFileName))
            return;
        if (LoadData() is { } data)
            Data = data;
        else
            RemoveFile();
    }

    private static void SaveData(FullDuelistBattleData? data)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(data != null);
        data?.Write(writer);
        Server.S.Files.WriteAsync(CacheFileName, file.ToArray(), "enemy assault data cache write error: ")
            .RunInParrallel(configureAwait: true);
    }

    private static FullDuelistBattleData? LoadData()
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(Server.S.Files.Read(CacheFileName)));
            if (!reader.ReadBoolean())
                return null;
            var data = new FullDuelistBattleData();
            data.Read(reader);
            return data;
        }
        catch (Exception ex)
        {
            Log.LogError("Failed to update enemy assault data cache, error: " + ex.Message);
            return null;
        }
    }

    private static void RemoveFile()
    {
        try
        {
            Server.S.Files.Delete(CacheFileName);
        }
        catch (Exception ex)
        {
            Log.LogError("Failed to remove enemy assault data cache, error: " + ex.Message);
        }
    }
}
