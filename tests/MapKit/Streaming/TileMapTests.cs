using MapKit;

namespace MapKitTests.Streaming;

public class TileMapTests
{
    private static readonly GridPoint Here = new(35202.7, 21492.5);

    [Fact]
    public void The_nearest_tiles_come_first_and_far_ones_go() => TestGame.Run(async () =>
    {
        var source = new Source(_ => null);
        var map = new TileMap(source) { ParallelLoads = 1 };
        await map.LoadAsync(Here);
        Assert.Equal(Here.Tile, source.Asked[0]);
        Assert.Equal(Here.Tile.Neighbour(1, 0), source.Asked[1]);
        Assert.All(map.Tiles, x => Assert.True(x.IsBuilt));

        var first = map.Tiles[0];
        for (int step = 0; step < 200; step++)
        {
            await map.LoadAsync(new GridPoint(Here.X + (step * 0.1), Here.Y));
            Assert.InRange(map.Tiles.Count, 9, 20);
        }

        Assert.True(first.IsDropped);
        Assert.Distinct(source.Asked);

        // Only where nothing of the map is left may other streets come.
        Assert.Equal(0, source.Renewed);
        await map.LoadAsync(new GridPoint(Here.X, Here.Y + 50));
        Assert.Equal(1, source.Renewed);
    });

    [Fact]
    public void An_unreachable_source_is_asked_at_growing_distances() => TestGame.Run(async game =>
    {
        var times = new List<double>();
        var start = game.Clock.GetUtcNow();
        var source = new Source(_ =>
        {
            times.Add((game.Clock.GetUtcNow() - start).TotalSeconds);
            return times.Count <= 6 ? throw new TileFetchException("no way there", isOffline: times.Count > 3) : null;
        });
        var map = new TileMap(source) { Range = 0 };
        map.TileBuilt += _ => Assert.False(map.HasFetchFailed);
        await map.LoadAsync(Here);

        Assert.Equal([0, 1, 3, 7, 67, 127, 187], times);
        Assert.True(Assert.Single(map.Tiles).IsBuilt);
    });

    [Fact]
    public void Nobody_waits_for_a_tile_that_is_gone() => TestGame.Run(async game =>
    {
        var source = new Source(_ => throw new TileFetchException("no way there", isOffline: true));
        var map = new TileMap(source);
        var loading = map.LoadAsync(Here);
        game.Pass(TimeSpan.FromMinutes(5));
        Assert.True(map.HasFetchFailed);
        map.Clear();
        await loading;
    });

    [Fact]
    public void A_map_that_is_disposed_while_it_is_read_closes_its_source_and_is_quiet() => TestGame.Run(async () =>
    {
        using var isReading = new ManualResetEventSlim();
        using var isClosed = new ManualResetEventSlim();
        var source = new Source(_ =>
        {
            isReading.Set();
            isClosed.Wait();
            throw new ObjectDisposedException("archive");
        })
        { Closed = isClosed.Set };
        var map = new TileMap(source);
        var loading = map.LoadAsync(Here);
        isReading.Wait();
        map.Dispose();
        await loading;
        Assert.Empty(map.Tiles);
    });

    [Fact]
    public void After_a_change_of_language_each_tile_stays_until_its_successor_is_there() => TestGame.Run(async () =>
    {
        TileMap map = null!;
        var whole = new List<bool>();
        map = new TileMap(new Source(_ =>
        {
            whole.Add(map.Tiles.All(x => x.IsBuilt));
            return null;
        }))
        { ParallelLoads = 1 };
        await map.LoadAsync(Here);
        var tiles = map.Tiles.ToArray();
        Assert.DoesNotContain(true, whole);

        whole.Clear();
        map.Language = "de";
        await map.LoadAsync(Here);
        Assert.Equal(Enumerable.Repeat(true, tiles.Length), whole);
        Assert.Equal(tiles, map.Tiles);
        Assert.All(tiles, x => Assert.Equal("de", x.Language));
    });

    [Fact]
    public void A_broken_tile_stays_empty_and_the_map_goes_on() => TestGame.Run(async () =>
    {
        var map = new TileMap(new Source(x => x == Here.Tile ? throw new InvalidDataException("bent") : new TownTiles().Read(x)));
        await map.LoadAsync(Here);
        Assert.All(map.Tiles, x => Assert.Equal(x.Id != Here.Tile, x.PointsOfInterest.Count > 0));
    });

    [Fact]
    public void Whoever_would_stand_in_a_house_or_on_a_street_finds_room_beside_it() => TestGame.Run(async () =>
    {
        var map = new TileMap(new TownTiles());
        Assert.Equal(Here, map.FindRoom(Here, 4, 25));
        await map.LoadAsync(Here);
        int moved = 0;
        for (int i = 0; i < 400; i++)
        {
            var place = new GridPoint(Here.X + (i % 20 - 10) * 0.03, Here.Y + (i / 20 - 10) * 0.03);
            var room = map.FindRoom(place, 4, 25);
            var (east, south) = place.MetresTo(room);
            Assert.InRange(double.Hypot(east, south), 0, 25.1);
            Assert.Equal(room, map.FindRoom(room, 4, 25));
            Assert.False(map.IsHouse(room) || map.IsHouse(new(room.X + (4 / GridPoint.TileEdge), room.Y)));
            moved += room == place ? 0 : 1;
        }

        Assert.InRange(moved, 100, 350);
    });

    [Fact]
    public void A_place_is_found_by_the_street_it_lies_at() => TestGame.Run(async () =>
    {
        var map = new TileMap(new TownTiles());
        Assert.Null(map.FindStreet(Here));
        await map.LoadAsync(Here);
        var tile = map.Tiles.First(x => x.Labels.Count > 0);
        Assert.All(tile.Labels, x => Assert.Equal(
            x.Text, map.FindStreet(new(tile.Id.X + (x.Middle.X / GridPoint.TileEdge), tile.Id.Y + (x.Middle.Y / GridPoint.TileEdge)))));
        Assert.Null(map.FindStreet(new(Here.X + 5, Here.Y)));
    });

    private sealed class Source(Func<TileId, TilePiece?> read) : ITileSource
    {
        public List<TileId> Asked { get; } = [];

        public int Renewed { get; private set; }

        public Action? Closed { get; init; }

        public string Credit => "";

        public TilePiece? Read(TileId tile)
        {
            lock (Asked)
                Asked.Add(tile);
            return read(tile);
        }

        public void Renew() => Renewed++;

        public void Dispose() => Closed?.Invoke();
    }
}
