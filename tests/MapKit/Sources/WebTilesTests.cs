using System.Net;
using System.Text;
using MapKit;
using MapKitTests.Tiles;

namespace MapKitTests.Sources;

public sealed class WebTilesTests : IDisposable
{
    private const string Address = "http://tiles.test/{z}/{x}/{y}.mvt";

    private static readonly byte[] Road = TileWriter.Tile(
        TileWriter.Layer("roads", 4096, TileWriter.Shape(ShapeKind.Line, [new(0, 0), new(4000, 4000)], ("kind", "path"))));

    private static readonly TileId Id = new(16, 35202, 21492);

    private readonly string folder = Directory.CreateTempSubdirectory("webtiles").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_was_fetched_once_needs_no_network_again()
    {
        var server = new Server(x => x.StartsWith("/14/", StringComparison.Ordinal) ? new(HttpStatusCode.OK) { Content = new ByteArrayContent(Road) } : new(HttpStatusCode.NotFound));
        using (var source = Open(server))
        {
            Assert.Equal((2, 2, 0), source.Read(Id) is { } piece ? (piece.Levels, piece.Column, piece.Row) : default);
            source.Read(Id.Neighbour(-1, 1));
            source.Read(Id.Neighbour(4, 0));
        }

        // The source ends at level 14: only the first tile asks for more, and neighbours share their parent.
        Assert.Equal(["/16/35202/21492.mvt", "/15/17601/10746.mvt", "/14/8800/5373.mvt", "/14/8801/5373.mvt"], server.Asked);

        using var offline = Open(new(_ => throw new HttpRequestException(HttpRequestError.NameResolutionError)));
        Assert.NotNull(offline.Read(Id));
        Assert.True(Assert.Throws<TileFetchException>(() => offline.Read(Id.Neighbour(100, 0))).IsOffline);
    }

    [Fact]
    public void A_service_says_at_each_start_where_its_tiles_are_now()
    {
        Assert.Equal(["/planet", "/monday/14/8800/5373"], Start("monday", Id, Id.Neighbour(1, 0)));
        Assert.Equal(["/planet", "/sunday/14/8801/5373"], Start("sunday", Id, Id.Neighbour(4, 0)));
        Assert.Empty(Start("never", Id));

        List<string> Start(string version, params TileId[] tiles)
        {
            string description = $$"""{ "tiles": ["http://tiles.test/{{version}}/{z}/{x}/{y}"], "maxzoom": 14, "attribution": "<a>Anna</a>" }""";
            var server = new Server(x => new(HttpStatusCode.OK) { Content = new ByteArrayContent(x == "/planet" ? Encoding.UTF8.GetBytes(description) : Road) });
            using var source = new StoredTiles(new WebTiles("http://tiles.test/planet", folder, server));
            Assert.All(tiles, x => Assert.NotNull(source.Read(x)));
            Assert.Equal("Anna", source.Credit);
            return server.Asked;
        }
    }

    [Fact]
    public void The_town_stands_in_for_streets_that_cannot_be_had_until_other_ones_may_come()
    {
        bool isOffline = true;
        using var source = new StreetsOrTown(
            () => Open(new(_ => isOffline ? throw new HttpRequestException(HttpRequestError.NameResolutionError) : new(HttpStatusCode.OK) { Content = new ByteArrayContent(Road) })),
            TimeSpan.FromMinutes(1));
        Assert.True(IsTown(Id));
        isOffline = false;
        Assert.True(IsTown(Id.Neighbour(1, 0)));
        source.Renew();
        Assert.False(IsTown(Id));
        isOffline = true;
        Assert.True(IsTown(Id.Neighbour(100, 0)));
        Assert.False(IsTown(Id));

        bool IsTown(TileId tile)
        {
            bool isTown = source.Read(tile)!.Schema == TileSchema.Town;
            Assert.Equal(isTown, source.IsStandIn);
            return isTown;
        }
    }

    [Theory]
    [InlineData(HttpStatusCode.TooManyRequests)]
    [InlineData(HttpStatusCode.BadGateway)]
    public void A_busy_server_is_asked_again(HttpStatusCode answer)
    {
        bool isBusy = true;
        using var source = Open(new(_ => isBusy ? new(answer) : new(HttpStatusCode.OK) { Content = new ByteArrayContent(Road) }));
        for (int i = 1; i <= 6; i++)
            Assert.Equal(i == 6, Assert.Throws<TileFetchException>(() => source.Read(Id)).IsOffline);
        isBusy = false;
        Assert.NotNull(source.Read(Id));
    }

    [Fact]
    public void A_page_instead_of_a_tile_is_refused_and_not_kept()
    {
        using var source = Open(new(_ => new(HttpStatusCode.OK) { Content = new StringContent("<html>Please sign in</html>") }));
        Assert.Throws<InvalidDataException>(() => source.Read(Id));
        Assert.Empty(Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories));
    }

    private StoredTiles Open(Server server) => new(new WebTiles(Address, folder, server));

    private sealed class Server(Func<string, HttpResponseMessage> answer) : HttpMessageHandler
    {
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Asked.Add(request.RequestUri!.AbsolutePath);
            return Task.FromResult(answer(Asked[^1]));
        }
    }
}
