using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Carries requests to the lobby, each as one HTTP exchange. Whatever goes wrong comes back as a <see cref="NetworkErrorException"/>.</summary>
/// <param name="logTag">Names the connection in the log.</param>
/// <param name="trustedRoots">Certificates to trust instead of the computer's own.</param>
public sealed class HttpConnection(string logTag, X509Certificate2Collection? trustedRoots = null) : IConnection
{
    private static readonly TimeSpan LongestConnect = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan LongestExchange = TimeSpan.FromSeconds(30);

    private readonly LogCat log = new(logTag);
    private HttpClient? client;
    private Uri? url;

    /// <summary>Chooses the address of all requests to come. Nothing is sent yet.</summary>
    public NetworkResult Connect(string address)
    {
        url = FindUrl(address);
        return url == null ? NetworkResult.NetTransportError : NetworkResult.OK;
    }

    /// <inheritdoc/>
    public async Task<NetOperationResult[]?> SendAsync(NetOperationSessionData? session, NetOperationRequest request, CancellationToken ct)
    {
        try
        {
            var envelope = new NetOperationRequestMsg { RequestUid = Guid.NewGuid(), Session = session, Request = request };
            LogMessage(envelope, DebugEx.Color.DarkGreen);
            using var message = new HttpRequestMessage(HttpMethod.Put, url) { Content = new ByteArrayContent(FastSerializer.SerializeAbstract(envelope)) };
            message.Headers.Add("pv", Versions.BuildProtocolString(Client.S.SystemData.NetworkClientVersion));
            var reply = await ExchangeAsync(message, ct);
            if (reply.Status != HttpStatusCode.OK)
                throw MakeError(reply);

            var result = FastSerializer.DeserializeAbstract<NetOperationResultMsg>(reply.Body) ?? throw new BinSerializationException("An empty answer");
            LogMessage(result, DebugEx.Color.Orange);
            return result.GetResult();
        }
        catch (Exception ex) when (ex is not NetworkErrorException)
        {
            ct.ThrowIfCancellationRequested();
            throw new NetworkErrorException(CodeOf(ex), ex.Message, ex);
        }
    }

    /// <summary>A document of the web; none when the server doesn't have it.</summary>
    public async Task<byte[]?> DownloadAsync(string address, CancellationToken ct)
    {
        using var message = new HttpRequestMessage(HttpMethod.Get, FindUrl(address) ?? throw new ArgumentException("No safe address"));
        var reply = await ExchangeAsync(message, ct);
        if ((int)reply.Status is >= 200 and < 300)
            return reply.Body;
        log.LogError($"request.error code: '{(int)reply.Status} {reply.Reason}'");
        return null;
    }

    private static NetworkResult CodeOf(Exception failure) => failure switch
    {
        HttpRequestException or IOException or SocketException or OperationCanceledException => NetworkResult.NetTransportError,
        BinSerializationException => NetworkResult.NeedUpdateClient,
        _ => NetworkResult.UnknownError,
    };

    private Uri? FindUrl(string address)
    {
        var found = ServerAddress.Find(address, Uri.UriSchemeHttp);
        if (found == null)
            log.LogError($"'{address}' is no address of a lobby: it must begin with https://");
        return found;
    }

    /// <summary>The client's blocking calls won't do: after one that is given up, the next one can lose its answer to it.</summary>
    private async Task<Reply> ExchangeAsync(HttpRequestMessage message, CancellationToken ct)
    {
        client ??= MakeClient(trustedRoots);
        using var limit = new CancellationTokenSource(LongestExchange, MainThread.Current.Time);
        using var end = CancellationTokenSource.CreateLinkedTokenSource(ct, limit.Token);
        return await MainThread.Current.RunAside(AskAsync, end.Token);

        async Task<Reply> AskAsync()
        {
            using var response = await client.SendAsync(message, end.Token);
            return new Reply(response.StatusCode, response.ReasonPhrase ?? "", await response.Content.ReadAsByteArrayAsync(end.Token));
        }
    }

    private static HttpClient MakeClient(X509Certificate2Collection? trustedRoots)
    {
        var handler = new SocketsHttpHandler { ConnectCallback = OpenLineAsync, AllowAutoRedirect = false, UseCookies = false, UseProxy = false };
        if (trustedRoots != null)
        {
            handler.SslOptions.CertificateChainPolicy = new X509ChainPolicy
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust,
                RevocationMode = X509RevocationMode.NoCheck,
            };
            handler.SslOptions.CertificateChainPolicy.CustomTrustStore.AddRange(trustedRoots);
        }

        if (Client.S.Settings.debugProxy)
        {
            DebugEx.DefaultLog.Log("Using debug proxy");
            handler.Proxy = new WebProxy(IPAddress.Loopback.ToString(), 8888);
            handler.UseProxy = true;
        }

        // The limit goes by the game's clock.
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <summary>
    /// A computer that isn't there is given up soon. One that is there may be busy, and this one slow: what follows, such as agreeing on a cipher, has
    /// the time of the whole exchange.
    /// </summary>
    private static async ValueTask<Stream> OpenLineAsync(SocketsHttpConnectionContext line, CancellationToken ct)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(ct);
        limit.CancelAfter(LongestConnect);
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(line.DnsEndPoint, limit.Token);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    private NetworkErrorException MakeError(Reply reply)
    {
        string message = $"An error occurred: Status Code from Server: {(int)reply.Status} and Message: {reply.Reason}";
        log.LogError(message);
        return new NetworkErrorException(reply.Status.ToClientResult(), message);
    }

    private void LogMessage(NetMessage message, string color)
    {
        if (message.NeedLog)
            log.LogColored(message.DumpToString(useFormatting: true), color);
    }

    private sealed record Reply(HttpStatusCode Status, string Reason, byte[] Body);
}
