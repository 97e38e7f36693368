using System.Text.Json;
using LibCore.Compression;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Takes in profiles.</summary>
internal sealed class Uploads(PlayerTable players, Leaderboards boards, GameData data)
{
    private const int LargestProfile = 1024 * 1024, LargestPacked = 64 * 1024, LargestTeam = 8 * 1024;

    /// <summary>16 letters of any alphabet, encrypted.</summary>
    private const int LongestNickname = 64;

    private static readonly LZF Compressor = new();

    public async Task SaveAsync(Caller caller, UpdateProfileReq request, CancellationToken cancel)
    {
        // A login sets only the first flag, whatever has changed.
        bool withScores = request.WasRankedDataChanged || request.WasDuelsDataChanged || request.WasGladiatorArenaDataChanged;
        if (!await players.SaveAsync(caller, await ReadAsync(request.Profile, withScores, cancel), cancel))
            throw new RefusalException(ConnectionFailedReason.AnotherSessionConnected);
    }

    /// <exception cref="InvalidDataException">It is no profile.</exception>
    public async Task<Upload> ReadAsync(ProfilePackedInfo? profile, bool withScores, CancellationToken cancel)
    {
        if (profile?.Nickname is not { Length: > 0 and <= LongestNickname } || profile.TeamData?.Length > LargestTeam)
            throw new InvalidDataException("Others could not be shown this profile");
        if (profile.ClientData is not { Length: > LZFPayload.PAYLOAD_DATA_SIZE and <= LargestPacked } packed || LZFPayload.Parse(packed).UncompressedDataSize > LargestProfile)
            throw new InvalidDataException("The profile is empty or too large");

        // What a player has won is the lobby's to say.
        profile.DuelistsLeaderboardRewardData = profile.GladiatorArenaRewardData = profile.GlobalLeaderboardRewardData = null;
        var settings = data.Info.Settings;
        return new Upload(
            profile, Pools.GroupOf(PoolKind.Arena, profile, settings), Pools.GroupOf(PoolKind.Duel, profile, settings),
            withScores ? await boards.ScoresAsync(profile, ReadIterations(packed), cancel) : [],
            profile.ExorcismGlobalEventIteration == settings.ExorcismGlobalEventIteration);
    }

    /// <summary>Which seasons the scores of a profile belong to. Its summary doesn't say; the profile itself does.</summary>
    private static Dictionary<string, int> ReadIterations(byte[] clientData)
    {
        var result = new Dictionary<string, int>();
        try
        {
            var reader = new Utf8JsonReader(Compressor.DecompressBytes(clientData));
            while (reader.Read() && !(reader.TokenType == JsonTokenType.EndObject && reader.CurrentDepth == 2))
            {
                if (reader.TokenType != JsonTokenType.PropertyName)
                    continue;
                if (reader.CurrentDepth < 3)
                {
                    if (!reader.ValueTextEquals(reader.CurrentDepth == 1 ? "Profile" : "Base"))
                        reader.Skip();
                    continue;
                }

                string name = reader.GetString()!;
                reader.Read();
                if (reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out int number))
                    result[name] = number;
                reader.Skip();
            }
        }
        catch (Exception ex) when (ex is JsonException or ArgumentException or InvalidOperationException or IndexOutOfRangeException)
        {
            throw new InvalidDataException("The profile can't be read", ex);
        }

        return result;
    }
}
