using System.Text;
using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>The connection to the lobby.</summary>
public interface IRemoteServerConnection
{
    bool IsConnected { get; }

    ConnectionStatus Status { get; set; }

    NetOperationSessionData? Session { get; set; }

    Task<NetworkResult> ConnectAsync(ConnectionConfig config, ILobbyRequestObserver observer, CancellationToken ct);

    void Disconnect();

    /// <param name="keepAlivePeriod">In seconds.</param>
    void StartKeepAliveThread(float keepAlivePeriod);

    void StopKeepAliveThread();

    /// <summary>Fails with a <see cref="NetworkErrorException"/>.</summary>
    /// <param name="req">The request.</param>
    /// <param name="opType">What the player sees of it.</param>
    /// <param name="reqFullConnection">Whether it needs a login.</param>
    /// <param name="ct">Ends the request.</param>
    Task<NetOperationResult[]> PostInternalAsync(
        NetOperationRequest req, OperationType opType, bool reqFullConnection, CancellationToken ct);

    void ReportDebugInfo(StringBuilder builder);
}
