using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Ends the caller's session.</summary>
public sealed class RefusalException(ConnectionFailedReason reason) : Exception(reason.ToString())
{
    public ConnectionFailedReason Reason => reason;
}
