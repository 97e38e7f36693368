using System.Data.Common;
using LibCore.Serialization;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>One request of a game and its answer.</summary>
internal sealed class Exchange(
    Sessions sessions, Logins logins, Uploads uploads, Leaderboards boards, Opponents opponents, Reports reports, CommonEvent commonEvent,
    RateLimits limits, CurrentSettings settings, TimeProvider time, ILogger<Exchange> log)
{
    private const int OtherFormat = 460, OldClient = 462, Maintenance = 463;

    public async Task AnswerAsync(HttpContext http)
    {
        var (status, answer) = await FindAnswerAsync(http);
        http.Response.StatusCode = status;
        if (answer == null)
            return;
        byte[] bytes = FastSerializer.SerializeAbstract(answer);
        http.Response.ContentLength = bytes.Length;
        await http.Response.Body.WriteAsync(bytes, http.RequestAborted);
    }

    private async Task<(int Status, NetOperationResultMsg? Answer)> FindAnswerAsync(HttpContext http)
    {
        if (Refuse(http.Request.Headers["pv"].ToString()) is { } refusal)
            return (refusal, null);
        var body = new MemoryStream();
        try
        {
            await http.Request.Body.CopyToAsync(body, http.RequestAborted);
        }
        catch (BadHttpRequestException ex)
        {
            return (ex.StatusCode, null);
        }

        if (Read(body) is not { Request: { } request } message)
            return (StatusCodes.Status400BadRequest, null);

        // Sessions are easily invented, so a login counts by address whatever it claims.
        var (address, session) = (http.Connection.RemoteIpAddress, message.Session);
        bool isStranger = session == null || request is NewConnectionReq or CreateProfileReq;
        if (!(isStranger ? limits.AllowStranger(address) : limits.AllowSession(session!.SessionId)))
            return (StatusCodes.Status429TooManyRequests, null);
        if (request is CreateProfileReq && !limits.AllowNewPlayer(address))
        {
            if (limits.AllowComplaint())
                log.LogWarning("More players want to join from one address than NewPlayersPerAddress allows");
            return (StatusCodes.Status429TooManyRequests, null);
        }

        var result = new NetOperationResultMsg { RequestUid = message.RequestUid, RequestName = message.GetName() };
        long began = time.GetTimestamp();
        try
        {
            result.Result = await AnswerAsync(session, request, http.RequestAborted) is { } answer ? [answer] : [];
            result.Success = true;
            if (request is CreateProfileReq)
                limits.CountNewPlayer(address);
        }
        catch (RefusalException ex)
        {
            if (ex.Reason == ConnectionFailedReason.LoginFailed && !isStranger && !limits.AllowStranger(address))
                return (StatusCodes.Status429TooManyRequests, null);
            log.LogInformation("{Request} of player {Player} was refused: {Reason}", result.RequestName, session?.PlayerId, ex.Reason);
            result.ErrorReport = new ConnectionFailedError { Message = ex.Message, Reason = ex.Reason };
        }
        catch (InvalidDataException ex)
        {
            log.LogWarning("{Request} of player {Player} failed: {Reason}", result.RequestName, session?.PlayerId, ex.Message);
            return (StatusCodes.Status400BadRequest, null);
        }
        catch (Exception ex) when (ex is DbException or OverloadException or OperationCanceledException)
        {
            // When the database is away, that goes for everybody.
            if (limits.AllowComplaint())
                log.LogError("{Request} of player {Player} failed, and perhaps others: {Reason}", result.RequestName, session?.PlayerId, ex.Message);
            return (StatusCodes.Status503ServiceUnavailable, null);
        }

        log.LogDebug("{Request} of player {Player} took {Time}", result.RequestName, session?.PlayerId, time.GetElapsedTime(began));
        return (StatusCodes.Status200OK, result);
    }

    private static NetOperationRequestMsg? Read(Stream body)
    {
        try
        {
            return FastSerializer.DeserializeAbstract<NetOperationRequestMsg>(body);
        }
        catch (BinSerializationException)
        {
            return null;
        }
    }

    /// <summary>The version is that of the format and that of the game, like 1-1.2.3.</summary>
    private int? Refuse(string version)
    {
        var current = settings.Value;
        if (version.Split('-', 2) is not [var format, var client] || format != $"{FastSerializer.Version}")
            return OtherFormat;
        if (current.LeastClientVersion != "" && !(Version.TryParse(client, out var known) && known >= Version.Parse(current.LeastClientVersion)))
            return OldClient;
        return current.Maintenance ? Maintenance : null;
    }

    private async Task<NetOperationResult?> AnswerAsync(NetOperationSessionData? session, NetOperationRequest request, CancellationToken cancel)
    {
        switch (request)
        {
            case NewConnectionReq x:
                return await logins.ConnectAsync(x, cancel);
            case CreateProfileReq x:
                return await logins.CreateAsync(x, cancel);
        }

        var caller = await sessions.CheckAsync(session, cancel);
        long player = caller.Player;
        switch (request)
        {
            case KeepAliveReq:
                return new TimeSyncRes { ServerTimeUTC = time.GetUtcNow().UtcTicks };
            case UpdateProfileReq x:
                await uploads.SaveAsync(caller, x, cancel);
                return null;
            case ArenaMatchmakingBattleDataDebugReportReq x:
                return await reports.FindAsync(player, x);
            case DuelistBattleDataDebugReportReq x:
                return await reports.FindAsync(player, x);
            case ArenaMatchmakingDebugDataReq x:
                return await reports.ListAsync(x);
            case DuelistsDebugDataReq x:
                return await reports.ListAsync(x);
            case ArenaMatchmakingDataReq x:
                return await opponents.FindAsync(player, x);
            case DuelistDataReq x:
                return await opponents.FindAsync(player, x);
            case GlobalLeaderboardDataReq:
                return await boards[LeaderboardTypes.Global].GetPageAsync(player, cancel);
            case DuelistsLeaderboardDataReq:
                return await boards[LeaderboardTypes.Duelists].GetPageAsync(player, cancel);
            case GladiatorArenaLeaderboardDataReq:
                return await boards[LeaderboardTypes.GladiatorArena].GetPageAsync(player, cancel);
            case GlobalLeaderboardPlayerDetailsReq x:
                return await boards[LeaderboardTypes.Global].GetDetailsAsync(player, x.PlayerPlace, cancel);
            case DuelistsLeaderboardPlayerDetailsReq x:
                return await boards[LeaderboardTypes.Duelists].GetDetailsAsync(player, x.PlayerPlace, cancel);
            case GladiatorArenaLeaderboardPlayerDetailsReq x:
                return await boards[LeaderboardTypes.GladiatorArena].GetDetailsAsync(player, x.PlayerPlace, cancel);
            case LeaderboardRewardsClaimingDataReq x:
                return await boards.ClaimAsync(player, x, cancel);
            case ExorcsimGlobalEventInfoReq:
                return await commonEvent.GetAsync();
            default:
                throw new InvalidDataException($"Nobody answers a {request}");
        }
    }
}
