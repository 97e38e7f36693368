using System.Security.Cryptography.X509Certificates;
using System.Text;
using LibCore.Running;
using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The game's connection to the lobby: finds it, sends every request and keeps the session alive.</summary>
/// <param name="trustedRoots">Certificates to trust instead of the computer's own.</param>
public sealed class RemoteServerConnection(X509Certificate2Collection? trustedRoots = null) : IRemoteServerConnection
{
    private static readonly TimeSpan NextAddressPause = TimeSpan.FromSeconds(1);
    private static readonly LogCat Log = new("Lobby");

    private readonly HttpConnection connection = new("Lobby", trustedRoots);
    private HomeLobby? home;
    private ILobbyRequestObserver? statusObserver;
    private CancellationTokenSource? keepAliveCts;

    public bool IsConnected => Status == ConnectionStatus.Connected;

    public ConnectionStatus Status { get; set; } = ConnectionStatus.Disconnected;

    public NetOperationSessionData? Session { get; set; }

    public async Task<NetworkResult> ConnectAsync(ConnectionConfig config, ILobbyRequestObserver observer, CancellationToken ct)
    {
        if (Status != ConnectionStatus.Disconnected)
            return NetworkResult.InvalidState;
        Status = ConnectionStatus.Connecting;
        Session = null;
        statusObserver = observer;
        home = HomeLobby.IsMeantBy(config) ? new HomeLobby() : null;
        if (home != null)
            return NetworkResult.OK;
        var addresses = config.Mode == UrlConnectionMode.DownloadUrl ? await FindAddressesAsync(config.Urls, ct) : config.Urls;
        foreach (string address in addresses)
        {
            string url = Client.S.Settings.lobbyServer.serverURL.Replace("{0}", address.TrimEnd('/'), StringComparison.Ordinal);
            Client.S.LobbyServerURL = url;
            Log.Log("connecting to " + url);
            var result = connection.Connect(url);
            if (result == NetworkResult.OK)
                return result;
            Log.Log($"Trying to connect again (result={result})");
            await MainThread.Current.Delay(NextAddressPause, ct);
        }

        Disconnect();
        return NetworkResult.NetTransportError;
    }

    public void Disconnect()
    {
        Session = null;
        Status = ConnectionStatus.Disconnected;
        StopKeepAliveThread();
    }

    public void StartKeepAliveThread(float keepAlivePeriod)
    {
        if (keepAliveCts != null || !IsConnected)
            return;
        keepAliveCts = new CancellationTokenSource();
        KeepAliveThreadAsync(TimeSpan.FromSeconds(keepAlivePeriod), keepAliveCts.Token).RunInParrallel(configureAwait: true);
    }

    public void StopKeepAliveThread()
    {
        keepAliveCts?.Cancel();
        keepAliveCts = null;
    }

    public async Task<NetOperationResult[]> PostInternalAsync(
        NetOperationRequest req, OperationType opType, bool reqFullConnection, CancellationToken ct)
    {
        if (reqFullConnection && !IsConnected)
            throw new NetworkErrorException(NetworkResult.NetTransportError, "Server is disconnected");
        if (reqFullConnection && Session == null)
            throw new NetworkErrorException(NetworkResult.LoginFailed, "User is not authorized");

        var session = Session;
        NetOperationResult[]? results;
        try
        {
            results = await SendAsync();
        }
        catch (NetworkErrorException ex) when (session == Session)
        {
            // What a session before this one still has to say concerns nobody.
            Client.S.Lobby.ReportNetworkError(ex);
            throw;
        }

        if (results != null)
            return results;
        Log.LogError("Connection failed");
        throw new NetworkErrorException(NetworkResult.NetTransportError, "Cannot connect to server");

        async Task<NetOperationResult[]?> SendAsync()
        {
            var observer = statusObserver;
            try
            {
                await (observer?.BeforeRequestAsync(opType) ?? Task.CompletedTask);
                return await (home ?? (IConnection)connection).SendAsync(session, req, ct);
            }
            finally
            {
                await (observer?.AfterRequestAsync(opType) ?? Task.CompletedTask);
            }
        }
    }

    public void ReportDebugInfo(StringBuilder builder) =>
        builder.AppendLine("Connection: Status=" + Status).AppendLine("URL: " + Client.S.LobbyServerURL);

    /// <summary>Asks one document after another where the lobby is. "{0}" in an address stands for the game's version.</summary>
    private async Task<IEnumerable<string>> FindAddressesAsync(IEnumerable<string> documents, CancellationToken ct)
    {
        foreach (string document in documents)
        {
            string url = document.Replace("{0}", Versions.BuildUrlString(Client.S.SystemData.NetworkClientVersion), StringComparison.Ordinal);
            Log.Log($"RequestUrlsAsync: '{url}'");
            try
            {
                if (await connection.DownloadAsync(url, ct) is { } text)
                {
                    return JsonConvert.DeserializeObject<RemoteConnectionSettings>(Encoding.UTF8.GetString(text).TrimStart('\uFEFF', '\u200B'))?.serverAddress
                        ?? [];
                }
            }
            catch (Exception ex)
            {
                ct.ThrowIfCancellationRequested();
                Log.LogError($"RequestUrlsAsync: '{url}' error: {ex.GetType().Name} {ex.Message}");
            }
        }

        Log.LogError("RequestUrlsAsync failed");
        return [];
    }

    /// <summary>Ends with the session, however that ends.</summary>
    private async Task KeepAliveThreadAsync(TimeSpan period, CancellationToken ct)
    {
        Log.Log($"KeepAliveThread started, period={period.TotalMilliseconds}ms");
        while (!ct.IsCancellationRequested)
        {
            try
            {
                await MainThread.Current.Delay(period, ct);
                var response = await this.PostAsync(new KeepAliveReq(), OperationType.Background, ct);
                await response.ApplyAsync(ct, addToQueue: true);
            }
            catch (Exception ex) when (ex is OperationCanceledException or NetworkErrorException)
            {
                break;
            }
            catch (Exception ex)
            {
                Log.LogError(ex);
            }
        }

        Log.Log("KeepAliveThread stopped");
    }
}
