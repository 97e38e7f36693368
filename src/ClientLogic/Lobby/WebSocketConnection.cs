/*
 * Holds one web socket link, sending requests as binary messages and passing each result read back
 * to OnMessage. ConnectAsync puts a new socket into the webSocket field and starts the read loop,
 * which runs until that socket closes or fails; Send writes to the socket in the field. A failure
 * while reading or sending counts only if its socket is still the one in the field. So Disconnect,
 * which clears the field first, leads to OnClosed, while a lost link leads to OnError.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text;
using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>
/// Carries messages over one web socket. A message that can't be read or handled is reported and the link goes on; when the link itself is lost, the
/// next <see cref="ConnectAsync"/> opens another one.
/// </summary>
/// <param name="logTag">Names the connection in the log.</param>
public sealed class WebSocketConnection(string logTag) : ITransportConnection
{
    /// <summary>
    /// In bytes, 1,048,576, counted over all the parts of one message; going over it ends the link,
    /// not just the message.
    /// </summary>
    private const int LongestMessage = 1 << 20;

    /// <summary>Who is silent for two of them is lost.</summary>
    private static readonly TimeSpan PingPeriod = TimeSpan.FromSeconds(2);

    /// <summary>
    /// Limits the closing handshake as well as the opening one.
    /// </summary>
    private static readonly TimeSpan LongestHandshake = TimeSpan.FromSeconds(5);

    private readonly LogCat log = new(logTag);
    /// <summary>
    /// Null when there is no link. It is set before the handshake begins, so a value here doesn't
    /// yet mean an open link.
    /// </summary>
    private ClientWebSocket? webSocket;

    public event Action? OnConnectionCompleted;

    /// <summary>
    /// Raised for a lost link and also for a single bad message; only after a loss is the field
    /// already null. A failed ConnectAsync throws instead.
    /// </summary>
    public event Action<NetworkException>? OnError;

    public event Action<NetResult>? OnMessage;

    public event Action? OnClosed;

    public bool IsConnected => webSocket is { State: WebSocketState.Open };

    public async Task ConnectAsync(string address, string authData)
    {
        // Also returns at once while another call is still in its handshake, so the caller can't
        // take the return for an open link.
        if (webSocket != null)
            return;
        var url = ServerAddress.Find(address, Uri.UriSchemeWs) ?? throw new NetworkErrorException(NetworkResult.NetTransportError, $"'{address}' is no safe address");
        var socket = webSocket = MakeSocket(authData);
        try
        {
            using var limit = new CancellationTokenSource(LongestHandshake, MainThread.Current.Time);
            await MainThread.Current.WaitAside(socket.ConnectAsync(url, limit.Token));
        }
        catch (Exception ex)
        {
            // Without this the field would keep the dead socket, and the check at the top would
            // turn every later attempt away.
            Drop(socket);
            throw new NetworkErrorException(socket.HttpStatusCode.ToClientResult(), ex.Message, ex);
        }

        ReceiveAsync(socket).RunInParrallel(configureAwait: true);
        OnConnectionCompleted?.Invoke();
    }

    public void Disconnect()
    {
        if (webSocket is not { } socket)
            return;
        // Cleared before the close starts, so that the read loop's end is ignored by Lose and a
        // new ConnectAsync need not wait for the old socket.
        webSocket = null;
        CloseAsync(socket).RunInParrallel(configureAwait: true);
    }

    /// <summary>
    /// True means only that sending has begun; a failure after that comes through OnError.
    /// </summary>
    public bool Send(NetRequest request)
    {
        if (!IsConnected)
            return false;
        LogMessage(request, DebugEx.Color.DarkGreen);
        SendAsync(webSocket!, FastSerializer.SerializeAbstract(request)).RunInParrallel(configureAwait: true);
        return true;
    }

    /// <exception cref="NotSupportedException">Messages have no form as text.</exception>
    public bool SendText(NetRequest request) => throw new NotSupportedException();

    private static ClientWebSocket MakeSocket(string authData)
    {
        var socket = new ClientWebSocket();
        var options = socket.Options;
        options.AddSubProtocol(Versions.BuildProtocolString(Client.S.SystemData.NetworkClientVersion));
        options.CollectHttpResponseDetails = true;
        // With a timeout set, the socket pings and expects a pong. If none comes within 2 seconds
        // it aborts, and the pending ReceiveAsync throws, which is how a silent loss reaches Lose.
        options.KeepAliveInterval = options.KeepAliveTimeout = PingPeriod;
        options.Proxy = null;
        if (IsNameAndPassword(authData))
            options.SetRequestHeader("Authorization", "Basic " + authData);
        if (Client.S.Settings.debugProxy)
        {
            DebugEx.DefaultLog.Log("Using debug proxy");
            options.Proxy = new WebProxy(IPAddress.Loopback.ToString(), 8888);
        }

        return socket;
    }

    private static bool IsNameAndPassword(string authData)
    {
        // Base64 turns 4 characters into at most 3 bytes, so this length is enough. The text "a:b"
        // in Base64 passes, while "a:b:c" has two colons and the socket goes without the header.
        byte[] text = new byte[authData.Length];
        return Convert.TryFromBase64String(authData, text, out int length) && Encoding.UTF8.GetString(text, 0, length).Count(x => x == ':') == 1;
    }

    private async Task SendAsync(ClientWebSocket socket, byte[] message)
    {
        try
        {
            await socket.SendAsync(message, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
        }
        catch (Exception ex)
        {
            Lose(socket, ex);
        }
    }

    private async Task ReceiveAsync(ClientWebSocket socket)
    {
        try
        {
            while (await ReadAsync(socket) is { } message)
                Receive(message);

            // A close by the other side becomes an exception, so that it takes the same way
            // through Lose as a failure.
            throw new WebSocketException($"CLOSE {socket.CloseStatusDescription}");
        }
        catch (Exception ex)
        {
            Lose(socket, ex);
        }
    }

    private void Receive(byte[] message)
    {
        try
        {
            var result = FastSerializer.DeserializeAbstract<NetResult>(message) ?? throw new BinSerializationException("An empty message");
            LogMessage(result, DebugEx.Color.Orange);
            // An exception thrown by a subscriber is caught below too, so it is reported through
            // OnError and the read loop goes on.
            OnMessage?.Invoke(result);
        }
        catch (Exception ex)
        {
            HandleError(ex);
        }
    }

    /// <summary>The next message; none when the other side has closed.</summary>
    private static async Task<byte[]?> ReadAsync(ClientWebSocket socket)
    {
        byte[] part = new byte[4096];
        var message = new MemoryStream();
        while (true)
        {
            var read = await socket.ReceiveAsync(part, CancellationToken.None);
            message.Write(part, 0, read.Count);
            if (message.Length > LongestMessage)
                throw new WebSocketException("The message has no end");
            if (read.MessageType == WebSocketMessageType.Close)
                return null;
            if (!read.EndOfMessage)
                continue;
            if (read.MessageType == WebSocketMessageType.Binary)
                return message.ToArray();
            // A finished text message is dropped whole, and the buffer starts empty for the next
            // one.
            message.SetLength(0);
        }
    }

    private async Task CloseAsync(ClientWebSocket socket)
    {
        try
        {
            using var limit = new CancellationTokenSource(LongestHandshake, MainThread.Current.Time);
            await MainThread.Current.WaitAside(socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, limit.Token));
        }
        catch (Exception ex) when (ex is WebSocketException or OperationCanceledException or ObjectDisposedException or InvalidOperationException)
        {
            // It was lost already.
        }

        // Reached after a failed handshake as well, so OnClosed still comes when the link was
        // already broken.
        socket.Dispose();
        OnClosed?.Invoke();
    }

    /// <summary>What comes of a socket that was given up doesn't matter any more.</summary>
    private void Lose(ClientWebSocket socket, Exception reason)
    {
        if (webSocket != socket)
            return;
        // Dropped before the report, so a handler of OnError already finds IsConnected false and
        // may call ConnectAsync.
        Drop(socket);
        HandleError(reason);
    }

    private void HandleError(Exception reason)
    {
        string text = reason.Message;
        if (reason is not BinSerializationException)
        {
            text = $"An error occurred: {reason.GetType().Name} - {text}";
            log.LogError(text);
        }

        OnError?.Invoke(new SocketErrorException(0, text, reason));
    }

    private void Drop(ClientWebSocket socket)
    {
        // By now the field may hold a newer socket, which must stay.
        if (webSocket == socket)
            webSocket = null;
        socket.Dispose();
    }

    private void LogMessage(NetMessage message, string color)
    {
        if (message.NeedLog)
            log.LogColored(message.DumpToString(useFormatting: true), color);
    }
}
