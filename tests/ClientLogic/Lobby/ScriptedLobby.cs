using System.Text;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Rules;

namespace ClientLogicTests.Lobby;

/// <summary>A lobby that the player is logged in to, and that answers as a test says.</summary>
internal sealed class ScriptedLobby(Func<NetOperationRequest, Task<NetOperationResult[]>> answer) : IRemoteServerConnection
{
    public List<NetOperationRequest> Requests { get; } = [];

    public bool IsConnected => Status == ConnectionStatus.Connected;

    public ConnectionStatus Status { get; set; } = ConnectionStatus.Connected;

    public NetOperationSessionData? Session { get; set; }

    public Task<NetworkResult> ConnectAsync(ILocalServerConnection localServer, ConnectionConfig config, ILobbyRequestObserver statusObserver) =>
        throw new NotSupportedException();

    public void Disconnect() => Status = ConnectionStatus.Disconnected;

    public void StartKeepAliveThread(float keepAlivePeriod) => throw new NotSupportedException();

    public void StopKeepAliveThread() => throw new NotSupportedException();

    public Task<NetOperationResult[]> PostInternalAsync(
        NetOperationRequest req, OperationType opType, bool reqFullConnection, CancellationToken ct)
    {
        Requests.Add(req);
        return answer(req).WaitAsync(ct);
    }

    public void ReportDebugInfo(StringBuilder builder) => throw new NotSupportedException();
}
