using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using LibCore.Files;

namespace MapKit;

/// <summary>
/// Tiles from a web address with {z}, {x} and {y} in it, or from a service that describes itself at its address: its tiles may have moved since the
/// last start. What was fetched once is kept in files; only tiles that can be decoded go there, so that a broken answer is asked for again.
/// </summary>
internal sealed class WebTiles : ITileStore
{
    /// <summary>Public services bear no more at the same time.</summary>
    private const int MostRequests = 3;

    /// <summary>A service that has failed so often in a row is as good as out of reach.</summary>
    private const int MostFailures = 6;

    /// <summary>Kept on the disk from one start to the next.</summary>
    private const long MostBytes = 200_000_000;

    private static readonly LogCat Log = new("Map");

    /// <summary>Older tiles are fetched again, for the next start.</summary>
    private static readonly TimeSpan Fresh = TimeSpan.FromDays(60);

    /// <summary>The same for "no such tile", which may have been a service's bad day.</summary>
    private static readonly TimeSpan FreshNothing = TimeSpan.FromDays(1);

    private readonly Lock guard = new();
    private readonly HttpClient client;
    private readonly string address;
    private readonly string folder;
    private TileService service;
    private int finestLevel;

    /// <summary>In a row.</summary>
    private int failures;

    /// <summary>The service has said since the game began where its tiles are.</summary>
    private bool isCurrent;

    /// <exception cref="TileFetchException">Nobody knows where the service has its tiles.</exception>
    public WebTiles(string address, string cacheFolder, HttpMessageHandler? connection = null)
    {
        this.address = address;
        // Each address has a folder of its own: two sources must not share tiles.
        folder = Path.Combine(cacheFolder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)))[..16]);
        client = new(connection ?? new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All, MaxConnectionsPerServer = MostRequests })
        {
            Timeout = TimeSpan.FromSeconds(20),
            MaxResponseContentBufferSize = Packing.Limit,
        };
        client.DefaultRequestHeaders.UserAgent.ParseAdd("RuvAzor/1.0");
        MakeRoom();
        isCurrent = IsPattern(address);
        service = isCurrent ? new([address])
            : TryReadKept(DescriptionFile, TileService.Read, out var known) ? known!
            : AskService();
        finestLevel = Math.Min(service.MaxZoom, GridPoint.Level);
    }

    public string Credit => service.Attribution;

    public int FinestLevel => Volatile.Read(ref finestLevel);

    private string DescriptionFile => Path.Combine(folder, "service.json");

    public static bool IsPattern(string address) =>
        TileSources.IsWeb(address) && address.Contains("{z}") && address.Contains("{x}") && address.Contains("{y}");

    public byte[]? Read(TileId tile)
    {
        string path = Path.Combine(folder, Text(tile.Level), Text(tile.X), Text(tile.Y) + ".mvt");
        if (!TryReadKept(path, Checked, out byte[]? bytes))
            bytes = Renew(tile, path);
        else if (TimeProvider.System.GetUtcNow() - File.GetLastWriteTimeUtc(path) > (bytes!.Length > 0 ? Fresh : FreshNothing))
            _ = Task.Factory.StartNew(() => Renew(tile, path), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

        // Remembers where the source ends if nobody has said it, so that the next tiles don't knock at the finer levels again.
        if (bytes!.Length > 0 && IsPattern(address))
            Volatile.Write(ref finestLevel, tile.Level);
        return bytes;
    }

    public void Dispose() => client.Dispose();

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static byte[] Checked(byte[] bytes)
    {
        VectorTileReader.Read(bytes);
        return bytes;
    }

    /// <summary>What can't be opened comes from the web again.</summary>
    private static bool TryReadKept<T>(string path, Func<byte[], T> read, out T? result)
    {
        try
        {
            return SafeFile.TryRead(path, read, out result);
        }
        catch (IOException)
        {
            result = default;
            return false;
        }
    }

    private static void Keep(string path, byte[] bytes)
    {
        try
        {
            SafeFile.Write(path, bytes);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Log.LogWarning($"{path} cannot be kept: {ex.Message}");
        }
    }

    private static bool IsOffline(Exception ex) =>
        ex is HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } || ex.InnerException is SocketException
        {
            SocketErrorCode: SocketError.HostNotFound or SocketError.NetworkUnreachable or SocketError.HostUnreachable or SocketError.ConnectionRefused,
        };

    private byte[] Renew(TileId tile, string path)
    {
        // "No such tile" is kept as an empty file: without a network the way to the coarser tile must still be known.
        byte[] bytes = Checked(Fetch(AddressOf(tile)) ?? []);
        Keep(path, bytes);
        return bytes;
    }

    private string AddressOf(TileId tile)
    {
        lock (guard)
        {
            if (!isCurrent)
                service = AskService();
            return service.Tiles[0].Replace("{z}", Text(tile.Level)).Replace("{x}", Text(tile.X)).Replace("{y}", Text(tile.Y));
        }
    }

    private TileService AskService()
    {
        try
        {
            byte[] json = Fetch(address) ?? throw new InvalidDataException("There is nothing");
            var found = TileService.Read(json);
            Keep(DescriptionFile, json);
            isCurrent = true;
            return found;
        }
        catch (InvalidDataException ex)
        {
            // A network that wants to be signed in to answers so, too.
            throw new TileFetchException($"{address}: {ex.Message}", isOffline: false, ex);
        }
    }

    /// <summary>What was fetched first goes when there is too much.</summary>
    private void MakeRoom()
    {
        if (!Directory.Exists(folder))
            return;
        long room = MostBytes;
        var files = new DirectoryInfo(folder).EnumerateFiles("*.mvt*", SearchOption.AllDirectories).OrderByDescending(x => x.LastWriteTimeUtc);
        foreach (var file in files.SkipWhile(x => (room -= x.Length) >= 0))
            file.Delete();
    }

    private byte[]? Fetch(string from)
    {
        try
        {
            // The client's blocking calls won't do: after one that takes too long, the next one can get what is left of its answer.
            using var answer = client.SendAsync(new HttpRequestMessage(HttpMethod.Get, from)).GetAwaiter().GetResult();
            if (answer.StatusCode is HttpStatusCode.TooManyRequests or HttpStatusCode.RequestTimeout or >= HttpStatusCode.InternalServerError)
                throw new HttpRequestException($"{(int)answer.StatusCode} {answer.ReasonPhrase}");
            byte[]? content = answer.StatusCode is HttpStatusCode.NotFound or HttpStatusCode.NoContent or HttpStatusCode.Gone ? null
                : answer.IsSuccessStatusCode ? Packing.ReadAll(answer.Content.ReadAsStream())
                : throw new InvalidDataException($"{from} is refused: {(int)answer.StatusCode} {answer.ReasonPhrase}");
            Volatile.Write(ref failures, 0);
            return content;
        }
        catch (Exception ex) when (ex is HttpRequestException or TaskCanceledException or IOException or InvalidOperationException)
        {
            throw new TileFetchException($"{from}: {ex.Message}", Interlocked.Increment(ref failures) >= MostFailures || IsOffline(ex), ex);
        }
    }
}
