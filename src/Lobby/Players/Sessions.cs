using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Whether somebody is who he says: the player's id, which everybody knows, and his session's id belong together.</summary>
internal sealed class Sessions(PlayerTable players, GameData data, TimeProvider time)
{
    /// <exception cref="RefusalException">The session is over or was never his.</exception>
    public async Task<Caller> CheckAsync(NetOperationSessionData? session, CancellationToken cancel)
    {
        if (session == null)
            throw new RefusalException(ConnectionFailedReason.LoginFailed);
        var caller = new Caller(session.PlayerId, Secret.Hash(session.SessionId));
        var (now, timeout) = (time.GetUtcNow().UtcTicks, data.Info.Settings.LobbySessionTimeoutSecconds * TimeSpan.TicksPerSecond);
        if (await players.GetSessionAsync(caller.Player) is not { } known)
            throw new RefusalException(ConnectionFailedReason.LoginFailed);
        if (!caller.Session.AsSpan().SequenceEqual(known.Present))
        {
            throw new RefusalException(caller.Session.AsSpan().SequenceEqual(known.Before)
                ? ConnectionFailedReason.AnotherSessionConnected
                : ConnectionFailedReason.LoginFailed);
        }

        if (now - known.Seen >= timeout)
            throw new RefusalException(ConnectionFailedReason.ConnectionTimeout);
        if (now - known.Seen >= timeout / 3)
            await players.RenewAsync(caller, cancel);
        return caller;
    }
}
