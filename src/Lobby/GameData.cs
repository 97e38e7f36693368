using System.Buffers.Binary;
using System.Security.Cryptography;
using LibCore.Compression;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>The game data that the lobby controls. It is read anew whenever one of its files has changed.</summary>
internal sealed class GameData
{
    private readonly Lock guard = new();
    private readonly string shared, own;
    private readonly ILogger log;
    private Content content;
    private (DateTime Shared, DateTime Own) seen;

    public GameData(CurrentSettings settings, ILogger<GameData> log)
    {
        this.log = log;
        shared = Path.Combine(settings.Value.GameDataFolder, "remote-game-data.json");
        own = Path.Combine(settings.Value.GameDataFolder, "lobby-game-data.json");
        seen = LastChanges();
        content = Read();
    }

    public GameDataInfo Info => Current.Info;

    /// <summary>The data as a login carries it.</summary>
    public byte[] Compressed => Current.Compressed;

    private Content Current
    {
        get
        {
            var changes = LastChanges();
            lock (guard)
            {
                if (changes != seen)
                {
                    seen = changes;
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

    /// <summary>Also an older file may be put into the place of one.</summary>
    private (DateTime Shared, DateTime Own) LastChanges() => (File.GetLastWriteTimeUtc(shared), File.GetLastWriteTimeUtc(own));

    private Content Read()
    {
        var info = GameDataInfo.FromJson(ReadChecked(shared), ReadChecked(own));

        // Games know the data by this time and only ask whether it is the same. It comes from what is in them, so that several lobbies agree.
        long hash = BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Records.Write(info))) & long.MaxValue;
        info.LastUpdateTime = new DateTime(1 + hash % DateTime.MaxValue.Ticks, DateTimeKind.Utc);
        return new Content(info, new LZF().CompressBytes(Records.Write(info)));
    }

    /// <summary>Each file is tried alone, so that whoever has made a slip reads in which one.</summary>
    private static string ReadChecked(string path)
    {
        string text = File.ReadAllText(path);
        try
        {
            var info = GameDataInfo.FromJson(text);
            GameDataRules.Check(info);

            // What lacks something that every game needs can't be written.
            Records.Write(info);
            return text;
        }
        catch (Exception ex) when (ex is JsonException or InvalidOperationException or InvalidDataException or ArgumentException)
        {
            throw new InvalidDataException($"{path}: {ex.Message}", ex);
        }
    }

    private sealed record Content(GameDataInfo Info, byte[] Compressed);
}
