using System.Globalization;
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <content>What the lobby has sent is kept for the next start: the page, and beside it the details of those whom the player has looked at.</content>
public abstract partial class ClientLeaderboard
{
    private long lastProcessedPlayerId = -1;
    private bool wasCacheProcessed;

    /// <summary>Begins the names of the files.</summary>
    protected abstract string FilePrefix { get; }

    /// <summary>Holds the players' details, a folder a place.</summary>
    protected abstract string DetailsFolder { get; }

    private string CacheFileName => FilePrefix + "_leaderboard_data.cache";

    /// <summary>The player's details from the last page, for as long as that is shown.</summary>
    internal async Task<LeaderboardPlayerEntityDetailsData?> GetPlayerDetailsAsync(uint place, CancellationToken ct)
    {
        string file = string.Create(CultureInfo.InvariantCulture, $"{DetailsFolder}/{place}/{FilePrefix}_leaderboard_details.cache");
        if (ReadCache(file, new LeaderboardPlayerEntityDetailsData()) is { } known)
        {
            if (known.PlayerId == Player.ServerPlayerId)
                return known.Data;
            CacheFile.Remove(file, Log);
        }

        var page = Page;
        var details = await OrNothingAsync(() => AskForDetailsAsync(place, ct));
        if (details != null && page == Page)
            WriteCache(file, details);
        return details;
    }

    protected abstract BaseLeaderboardPackedInfo MakePage();

    private void RestorePage()
    {
        if (ReadCache(CacheFileName, MakePage()) is { } known)
            Show(known.Data, known.PlayerId);
    }

    private void KeepPage(BaseLeaderboardPackedInfo page)
    {
        WriteCache(CacheFileName, page);
        Server.S.Files.DeleteFolder(DetailsFolder);
    }

    private Kept<T>? ReadCache<T>(string file, T data)
        where T : Record => CacheFile.Read(file, Log, $"Failed to update {Type} leaderboard cache, error: ", reader =>
        {
            long playerId = reader.ReadInt64();
            data.Read(reader);
            return new Kept<T>(playerId, data);
        });

    private void WriteCache(string file, Record data) => CacheFile.Write(file, $"{Type} leaderboard caching write error: ", writer =>
    {
        writer.Write(Player.ServerPlayerId);
        data.Write(writer);
    });

    /// <param name="PlayerId">Who has asked for it.</param>
    /// <param name="Data">What the lobby has sent.</param>
    private sealed record Kept<T>(long PlayerId, T Data);
}
