using Microsoft.Extensions.Logging;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Opens sessions. The device's id is the player's secret: whoever knows it is the player.</summary>
internal sealed class Logins(PlayerTable players, Uploads uploads, Leaderboards boards, GameData data, TimeProvider time, ILogger<Logins> log)
{
    public async Task<NewConnectionRes> ConnectAsync(NewConnectionReq request, CancellationToken cancel)
    {
        bool isUpToDate = request.LastGameDataUpdateTime == data.Info.LastUpdateTime;
        return await players.FindAsync(Device(request.DeviceId)) is { } player
            ? await OpenAsync(player, null, isUpToDate, cancel)
            : NewAnswer(isUpToDate);
    }

    /// <summary>For a device that is known already, its player gets the newer profile: the answer to his first request was lost.</summary>
    public async Task<NewConnectionRes> CreateAsync(CreateProfileReq request, CancellationToken cancel)
    {
        byte[] device = Device(request.DeviceId);
        var upload = await uploads.ReadAsync(request.Profile, withScores: true, cancel);
        if (await players.FindAsync(device) is not { } player)
        {
            player = Secret.NewPlayer();
            if (await players.CreateAsync(player, device, upload.Profile, cancel))
                log.LogInformation("Player {Player} is new", player);
            else
                player = await players.FindAsync(device) ?? throw new InvalidOperationException("A new player is nowhere to be found");
        }

        return await OpenAsync(player, upload, isUpToDate: false, cancel);
    }

    private static byte[] Device(string id) =>
        id == "" ? throw new RefusalException(ConnectionFailedReason.LoginFailed) : Secret.Hash(id);

    private async Task<NewConnectionRes> OpenAsync(long player, Upload? upload, bool isUpToDate, CancellationToken cancel)
    {
        var session = Secret.NewSession();
        var profile = await players.LogInAsync(new Caller(player, Secret.Hash(session)), upload, cancel);
        if (profile == null)
        {
            // The game still has it, and brings it as a newcomer does.
            log.LogError("The profile of player {Player} can't be read", player);
            return NewAnswer(isUpToDate);
        }

        profile.Id = player;
        await boards.CompleteAsync(profile, cancel);
        log.LogInformation("Player {Player} has logged in", player);
        var answer = NewAnswer(isUpToDate);
        answer.Profile = profile;
        answer.Session = new() { SessionId = session, PlayerId = player, GameDataVersion = $"{data.Info.LastUpdateTime.Ticks:x}" };
        return answer;
    }

    private NewConnectionRes NewAnswer(bool isUpToDate) => new()
    {
        CompressedUpdatedGameData = isUpToDate ? null : data.Compressed,
        PendingEvents = [],
        ServerTimeUTC = time.GetUtcNow().UtcTicks,
    };
}
