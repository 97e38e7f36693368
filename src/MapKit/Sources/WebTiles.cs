using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using LibCore.Files;

namespace MapKit;

/// <summary>
/// Tiles from a web address with {z}, {x} and {y} in it. What was fetched once is kept in files;
/// only tiles that can be decoded go there, so that a broken answer is asked for again.
/// </summary>
internal sealed class WebTiles : ITileStore
{
    private static readonly LogCat Log = new("Map");

    private readonly HttpClient client;
    private readonly string address;
    private readonly string cacheFolder;
    private int finestLevel = GridPoint.Level;

    public WebTiles(string address, string cacheFolder, HttpMessageHandler? connection = null)
    {
        this.address = address;
        // Each address has a folder of its own: two sources must not share tiles.
        this.cacheFolder = Path.Combine(cacheFolder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)))[..16]);
        client = new(connection ?? new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All })
        {
            Timeout = TimeSpan.FromSeconds(20),
            MaxResponseContentBufferSize = Packing.Limit,
        };
        client.DefaultRequestHeaders.UserAgent.ParseAdd("RuvAzor/1.0");
    }

    public string Credit => "";

    public int FinestLevel => Volatile.Read(ref finestLevel);

    public byte[]? Read(TileId tile)
    {
        string path = Path.Combine(cacheFolder, Text(tile.Level), Text(tile.X), Text(tile.Y) + ".mvt");
        if (!SafeFile.TryRead(path, Checked, out byte[]? bytes))
        {
            // "No such tile" is kept as an empty file: without a network the way to the coarser tile must still be known.
            bytes = Checked(Fetch(tile) ?? []);
            Keep(path, bytes);
        }

        // Remembers where the source ends, so that the next tiles don't knock at the finer levels again.
        if (bytes!.Length > 0)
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

    private byte[]? Fetch(TileId tile)
    {
        var request = new HttpRequestMessage(
            HttpMethod.Get,
            address.Replace("{z}", Text(tile.Level)).Replace("{x}", Text(tile.X)).Replace("{y}", Text(tile.Y)));
        try
        {
            using var answer = client.Send(request);
            if (answer.StatusCode is HttpStatusCode.NotFound or HttpStatusCode.NoContent or HttpStatusCode.Gone)
                return null;
            if (answer.StatusCode is HttpStatusCode.TooManyRequests or HttpStatusCode.RequestTimeout or >= HttpStatusCode.InternalServerError)
                throw new TileFetchException($"{tile}: {(int)answer.StatusCode} {answer.ReasonPhrase}", isOffline: false);
            if (!answer.IsSuccessStatusCode)
                throw new InvalidDataException($"{tile} is refused: {(int)answer.StatusCode} {answer.ReasonPhrase}");
            return Packing.ReadAll(answer.Content.ReadAsStream());
        }
        catch (HttpRequestException ex)
        {
            throw new TileFetchException($"{tile}: {ex.Message}", IsOffline(ex), ex);
        }
        catch (Exception ex) when (ex is TaskCanceledException or IOException)
        {
            throw new TileFetchException($"{tile}: {ex.Message}", isOffline: false, ex);
        }
    }

    private static bool IsOffline(HttpRequestException ex) =>
        ex.HttpRequestError == HttpRequestError.NameResolutionError
        || ex.InnerException is SocketException { SocketErrorCode: SocketError.HostNotFound or SocketError.NetworkUnreachable or SocketError.HostUnreachable };
}
