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
        var settings = info.Settings;
        int[] spans =
        [
            settings.GlobalLeaderboardResetPeriod, settings.DuelistsLeaderboardResetPeriod, settings.GladiatorArenaLeaderboardResetPeriod,
            settings.LobbySessionTimeoutSecconds,
        ];

        // Every new season takes all players' points: one a second would leave them nothing.
        if (spans.Min() < 1)
            throw new InvalidDataException("A leaderboard's ResetPeriod and LobbySessionTimeoutSecconds must be 1 at least");
        info.LastUpdateTime = seen;
        var bytes = new MemoryStream();
        info.Write(new BinaryWriter(bytes));
        try
        {
            // A comma too many leaves a gap in a list: the games refuse that, and a season with a gap in its prizes could never end.
            bytes.Position = 0;
            new GameDataInfo().Read(new BinaryReader(bytes));
        }
        catch (InvalidOperationException ex)
        {
            throw new InvalidDataException(ex.Message, ex);
        }

        return new Content(info, new LZF().CompressBytes(bytes.ToArray()));
    }

    private sealed record Content(GameDataInfo Info, byte[] Compressed);
}
