using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace ClientLogicTests.Lobby.Peer;

/// <summary>A server for web sockets that does with each of them what a test wants.</summary>
internal sealed class SocketPeer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Func<WebSocket, Task> serve;
    private readonly int refusal;

    /// <param name="serve">Is given a socket once it is open; the line is cut when it ends.</param>
    /// <param name="refusal">A status that opens none.</param>
    public SocketPeer(Func<WebSocket, Task> serve, int refusal = 0)
    {
        (this.serve, this.refusal) = (serve, refusal);
        listener.Start();
        Url = $"ws://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        new Thread(() => ListenAsync().GetAwaiter().GetResult()) { IsBackground = true }.Start();
    }

    public string Url { get; }

    /// <summary>What each socket was asked for with.</summary>
    public List<string> Heads { get; } = [];

    public void Dispose() => listener.Dispose();

    private async Task ListenAsync()
    {
        try
        {
            while (true)
                _ = ServeAsync(await listener.AcceptTcpClientAsync());
        }
        catch (Exception ex) when (ex is SocketException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    private async Task ServeAsync(TcpClient line)
    {
        using var end = line;
        var stream = line.GetStream();
        var text = new StringBuilder();
        while (!text.ToString().EndsWith("\r\n\r\n", StringComparison.Ordinal))
            text.Append((char)stream.ReadByte());
        string head = text.ToString();
        lock (Heads)
            Heads.Add(head);
        if (refusal != 0)
        {
            await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {refusal} Said\r\nContent-Length: 0\r\n\r\n"));
            return;
        }

        string protocol = Find("Sec-WebSocket-Protocol"), key = Find("Sec-WebSocket-Key");
        string accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 101 Said\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {accept}\r\nSec-WebSocket-Protocol: {protocol}\r\n\r\n"));
        using var socket = WebSocket.CreateFromStream(stream, isServer: true, protocol, Timeout.InfiniteTimeSpan);
        await serve(socket);

        string Find(string name) => head.Split("\r\n").First(x => x.StartsWith(name + ":", StringComparison.OrdinalIgnoreCase))[(name.Length + 1)..].Trim();
    }
}
