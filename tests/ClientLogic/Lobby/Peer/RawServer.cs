using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace ClientLogicTests.Lobby.Peer;

/// <summary>The least of a web server: one request after another on each line, and a line can be cut at any time.</summary>
internal sealed class RawServer : IDisposable
{
    private readonly TcpListener listener;
    private readonly Func<string, string, byte[], RawAnswer> answer;
    private readonly X509Certificate2? certificate;
    private readonly List<TcpClient> lines = [];
    private Exception? failure;
    private volatile bool isOver;

    /// <param name="answer">Is given the first line of the request, the header "pv" and the body, on a thread of the server.</param>
    /// <param name="certificate">Missing for plain HTTP.</param>
    /// <param name="port">A free one when missing.</param>
    public RawServer(Func<string, string, byte[], RawAnswer> answer, X509Certificate2? certificate = null, int port = 0)
    {
        this.answer = answer;
        this.certificate = certificate;
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        Start(Listen);
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public string Url => $"{(certificate == null ? "http" : "https")}://127.0.0.1:{Port}";

    public void Dispose()
    {
        isOver = true;
        listener.Dispose();
        lock (lines)
            lines.ForEach(x => x.Dispose());
        Assert.Null(failure);
    }

    private void Start(Action work) => new Thread(() =>
    {
        try
        {
            work();
        }
        catch (Exception ex) when (isOver || ex is IOException or SocketException or System.Security.Authentication.AuthenticationException)
        {
            // The test is over, or the other side has hung up.
        }
        catch (Exception ex)
        {
            failure = ex;
        }
    })
    { IsBackground = true }.Start();

    private void Listen()
    {
        while (true)
        {
            var line = listener.AcceptTcpClient();
            lock (lines)
                lines.Add(line);
            Start(() => Serve(line));
        }
    }

    private void Serve(TcpClient line)
    {
        using var end = line;
        Stream stream = line.GetStream();
        if (certificate != null)
        {
            var secure = new SslStream(stream);
            secure.AuthenticateAsServer(certificate);
            stream = secure;
        }

        while (ReadHead(stream) is { Length: > 0 } head)
        {
            string[] headers = head.Split("\r\n");
            byte[] body = new byte[int.Parse(Header(headers, "Content-Length") ?? "0", null)];
            stream.ReadExactly(body);
            var reply = answer(headers[0], Header(headers, "pv") ?? "", body);
            if (reply.Status == 0)
                return;
            if (reply.Status < 0)
                continue;
            stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {reply.Status} Said\r\nContent-Length: {reply.Body.Length}\r\n\r\n"));
            reply.Halfway?.Invoke();
            stream.Write(reply.Body);
            stream.Flush();
        }
    }

    private static string ReadHead(Stream stream)
    {
        var head = new StringBuilder();
        while (!head.ToString().EndsWith("\r\n\r\n", StringComparison.Ordinal))
        {
            int next = stream.ReadByte();
            if (next < 0)
                return "";
            head.Append((char)next);
        }

        return head.ToString();
    }

    private static string? Header(string[] headers, string name) =>
        Array.Find(headers, x => x.StartsWith(name + ":", StringComparison.OrdinalIgnoreCase))?[(name.Length + 1)..].Trim();
}
