using LibCore.Running;
using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>A connection that stays: any number of requests may be under way, and each gets its own answer.</summary>
/// <param name="tag">Names the connection in the log.</param>
public sealed class PermanentConnection(string tag) : IConnection
{
    private static readonly TimeSpan LongestExchange = TimeSpan.FromSeconds(30);

    private readonly Dictionary<Guid, TaskCompletionSource<NetOperationResultMsg>> waiting = [];

    public event Action? OnConnected;

    public event Action<NetworkException>? OnError;

    /// <summary>Any message, also one that nobody has asked for.</summary>
    public event Action<NetResult>? OnMessage;

    /// <summary>Somebody has disconnected the <see cref="Transport"/> itself.</summary>
    public event Action? OnClosed;

    public ITransportConnection? Transport { get; private set; }

    public bool IsConnected => Transport is { IsConnected: true };

    /// <exception cref="NetworkErrorException">There is no way to the server.</exception>
    public async Task<NetworkResult> ConnectAsync(string url, string authData)
    {
        if (IsConnected)
            return NetworkResult.OK;
        Disconnect();
        var transport = Transport = new WebSocketConnection(tag);
        transport.OnConnectionCompleted += Transport_OnConnectionCompleted;
        transport.OnError += Transport_OnError;
        transport.OnMessage += Transport_OnMessage;
        transport.OnClosed += Transport_OnClosed;
        await transport.ConnectAsync(url, authData);
        return transport == Transport ? NetworkResult.OK : NetworkResult.Disconnected;
    }

    public void Disconnect()
    {
        if (Transport is not { } transport)
            return;
        Transport = null;
        transport.OnConnectionCompleted -= Transport_OnConnectionCompleted;
        transport.OnError -= Transport_OnError;
        transport.OnMessage -= Transport_OnMessage;
        transport.OnClosed -= Transport_OnClosed;
        transport.Disconnect();
        EndRequests(Disconnected());
    }

    /// <summary>A message that waits for no answer; false without a link.</summary>
    public bool Send(NetRequest request) => Transport?.Send(request) == true;

    public async Task<NetOperationResult[]?> SendAsync(NetOperationSessionData? session, NetOperationRequest request, CancellationToken ct)
    {
        var envelope = new NetOperationRequestMsg { RequestUid = Guid.NewGuid(), Session = session, Request = request };
        if (!Send(envelope))
            throw Disconnected();
        var answer = waiting[envelope.RequestUid] = new TaskCompletionSource<NetOperationResultMsg>();
        try
        {
            await MainThread.Current.WaitAside(answer.Task.WaitAsync(LongestExchange, MainThread.Current.Time, ct));
            return (await answer.Task).GetResult();
        }
        catch (TimeoutException ex)
        {
            throw new NetworkErrorException(NetworkResult.NetTransportError, ex.Message, ex);
        }
        finally
        {
            waiting.Remove(envelope.RequestUid);
        }
    }

    private static NetworkErrorException Disconnected() => new(NetworkResult.Disconnected, "Server is disconnected");

    private void EndRequests(NetworkException reason)
    {
        foreach (var answer in waiting.Values.ToArray())
            answer.TrySetException(reason);
    }

    private void Transport_OnConnectionCompleted() => OnConnected?.Invoke();

    private void Transport_OnClosed()
    {
        EndRequests(Disconnected());
        OnClosed?.Invoke();
    }

    private void Transport_OnError(NetworkException error)
    {
        DebugEx.DefaultLog.LogError($"Connection_OnError {error}");
        EndRequests(error);
        OnError?.Invoke(error);
    }

    private void Transport_OnMessage(NetResult message)
    {
        OnMessage?.Invoke(message);
        if (message is NetOperationResultMsg reply && waiting.TryGetValue(reply.RequestUid, out var answer))
            answer.TrySetResult(reply);
    }
}
