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
            DataChanged.Value.TellEach(value);
        }
    }

    /// <summary>Called once at the start of the game.</summary>
    public static void Initialize()
    {
        Opponent.Value = null;
        if (CacheFile.Read(CacheFileName, Log, "Failed to update enemy assault data cache, error: ", ReadData) is { } data)
            Data = data;
        else if (Server.S.Files.Exists(CacheFileName))
            CacheFile.Remove(CacheFileName, Log);
    }

    private static void SaveData(FullDuelistBattleData? data) => CacheFile.Write(
        CacheFileName,
        "enemy assault data cache write error: ",
        writer =>
        {
            writer.Write(data != null);
            data?.Write(writer);
        });

    private static FullDuelistBattleData? ReadData(BinaryReader reader)
    {
        if (!reader.ReadBoolean())
            return null;
        var data = new FullDuelistBattleData();
        data.Read(reader);

        // A file that was cut short ends within the team, and nobody can fight the rest.
        return ProfilePackedDataHelper.Deserialize<CollectedCreatureInfo?[]>(data.Team_Data) != null ? data : throw new EndOfStreamException();
    }
}
