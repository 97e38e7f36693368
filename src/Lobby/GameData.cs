using LibCore.Compression;
using Microsoft.Extensions.Logging;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>The game data that the lobby controls. It is read anew whenever one of its files has changed.</summary>
internal sealed class GameData
{
    // The later one comes before the first.
    private static readonly string[] Files = ["remote-game-data.json", "lobby-game-data.json"];

    private readonly Lock guard = new();
    private readonly string[] paths;
    private readonly ILogger log;
    private Content content;
    private DateTime seen;

    public GameData(CurrentSettings settings, ILogger<GameData> log)
    {
        this.log = log;
        paths = [.. Files.Select(x => Path.Combine(settings.Value.GameDataFolder, x))];
        seen = LastChange();
        content = Read();
    }

    public GameDataInfo Info => Current.Info;

    /// <summary>The data as a login carries it.</summary>
    public byte[] Compressed => Current.Compressed;

    private Content Current
    {
        get
        {
            var change = LastChange();
            lock (guard)
            {
                if (change != seen)
                {
                    seen = change;
                    try
                    {
                        content = Read();
                        log.LogInformation("The game data has changed");
                    }
                    catch (Exception ex)
                    {
                        log.LogError("The game data stays as it was: {Reason}", ex.Message);
                    }
                }

                return content;
            }
        }
    }

    private DateTime LastChange() => paths.Max(File.GetLastWriteTimeUtc);

    private Content Read()
    {
        var info = GameDataInfo.FromJson([.. paths.Select(File.ReadAllText)]);
        info.LastUpdateTime = seen;
        var bytes = new MemoryStream();
        info.Write(new BinaryWriter(bytes));
        return new Content(info, new LZF().CompressBytes(bytes.ToArray()));
    }

    private sealed record Content(GameDataInfo Info, byte[] Compressed);
}
