using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace ClientLogicTests.Lobby;

public class LobbyRequestsTests
{
    /// <summary>The lobby hears of a change of ranking even when it missed the upload that brought it.</summary>
    [Fact]
    public void The_game_saves_on_while_the_lobby_hangs() => TestClient.Run(async client =>
    {
        client.Server.System.CanShowDuelists = false;
        StaticData.S.Settings.System.ProfileUploadIntervalSec = 60;
        var hanging = new TaskCompletionSource<NetOperationResult[]>();
        var lobby = client.Lobby;
        var profile = client.Profile;
        lobby.Connect(_ => hanging.Task);
        profile.StartBgWorkers();

        ServerProfile.S.ChangeResource(ResourceType.Rating, 5);
        await ChangeAsync();
        await ChangeAsync();
        Assert.True(Assert.IsType<UpdateProfileReq>(Assert.Single(lobby.Requests)).WasRankedDataChanged);

        var lost = hanging;
        hanging = new();
        hanging.SetResult([]);
        lost.SetException(new NetworkErrorException(NetworkResult.NetTransportError, "Lost"));
        await ChangeAsync();
        Assert.True(((UpdateProfileReq)lobby.Requests[1]).WasRankedDataChanged);
        await ChangeAsync();
        Assert.Equal(2, lobby.Requests.Count);
        await profile.ForceSaveProfileAsync();
        Assert.False(((UpdateProfileReq)lobby.Requests[2]).WasRankedDataChanged);

        async Task ChangeAsync()
        {
            profile.IncStatsCounter("steps");
            await client.Pass(TimeSpan.FromSeconds(2));
            Assert.False(ServerProfile.S.HasUnsavedChanges);
        }
    });

    [Fact]
    public void A_change_is_uploaded_a_minute_later_at_the_latest() => TestClient.Run(async client =>
    {
        client.Server.System.CanShowDuelists = false;
        StaticData.S.Settings.System.ProfileUploadIntervalSec = 60;
        client.Lobby.Connect(_ => Task.FromResult<NetOperationResult[]>([]));
        client.Profile.StartBgWorkers();
        await EarnAsync(TimeSpan.FromSeconds(2));
        await EarnAsync(TimeSpan.FromSeconds(57));
        Assert.Equal([5], Uploaded());
        await client.Pass(TimeSpan.FromSeconds(3));
        Assert.Equal([5, 10], Uploaded());
        await client.Pass(TimeSpan.FromSeconds(120));
        Assert.Equal([5, 10], Uploaded());

        // Also when the clock was ahead at the last one.
        GameplayTime.UpdateServer(GameplayTime.UtcTicks - 5 * TimeSpan.TicksPerHour, fromRemote: false);
        await EarnAsync(TimeSpan.FromSeconds(62));
        Assert.Equal([5, 10, 15], Uploaded());

        Task EarnAsync(TimeSpan pause)
        {
            ServerProfile.S.ChangeResource(ResourceType.Rating, 5);
            client.Profile.IncStatsCounter("steps");
            return client.Pass(pause);
        }

        IEnumerable<int> Uploaded() => client.Lobby.Requests.OfType<UpdateProfileReq>().Select(x => x.Profile!.Rating);
    });

    [Fact]
    public void An_older_profile_never_arrives_last() => TestClient.Run(async client =>
    {
        client.Server.System.CanShowDuelists = false;
        var answers = new Queue<TaskCompletionSource<NetOperationResult[]>>();
        client.Lobby.Connect(_ =>
        {
            answers.Enqueue(new());
            return answers.Last().Task;
        });
        client.Profile.IncStatsCounter("steps");
        await client.Pass(TimeSpan.FromSeconds(2));
        var forced = (Task[])[client.Profile.ForceSaveProfileAsync(), client.Profile.ForceSaveProfileAsync()];
        for (int sent = 1; sent <= 3; sent++)
        {
            await client.Pass(TimeSpan.FromSeconds(2));
            Assert.Equal((sent, false), (client.Lobby.Requests.Count, forced[1].IsCompleted));
            answers.Dequeue().SetResult([]);
        }

        await Task.WhenAll(forced);
    });

    [Fact]
    public void An_avenger_has_a_name_from_the_lobby_and_a_team_like_the_player_s() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        using (var client = await TestClient.StartAsync(game, device))
        {
            var species = StaticData.S.Creatures.AvailableToPlayer().First();
            ServerProfile.S.Collection.Creatures =
                [new() { DataRef = species.DataId, Level = 4, Count = 1, CollectionState = CreatureCollectionState.Collected }];
            client.Lobby.Connect(_ => Task.FromResult<NetOperationResult[]>(
                [new DuelistDataRes { BattleData = new DuelistBattleData { Id = 77 }, NextVariantIndex = 6, IsUsingFallback = true }]));
            await client.Pass(TimeSpan.FromSeconds(5));
            Assert.Single(client.Lobby.Requests);
            Assert.Equal((0, 6), (device.DuelsNextVariantIndex, device.MatchmakingNextVariantIndex));
        }

        using (await TestClient.StartAsync(game, device))
        {
            EnemyAssaultManager.Initialize();
            var battle = EnemyAssaultManager.Data!.ToBattleDesc(BattleType.EnemyAssault);
            Assert.Equal(77, EnemyAssaultManager.Data!.BaseBattleData.Id);
            Assert.InRange(battle.EnemyLevel, 0, 3);
            Assert.True(Assert.Single(battle.EnemyCreatures!).CurrentBattlePower > 0);

            await Server.S.Files.WriteAsync("assaultData.cache", Server.S.Files.Read("assaultData.cache")[..^9], "");
            EnemyAssaultManager.Initialize();
            Assert.Null(EnemyAssaultManager.Data);
            game.Log.ExpectError("Failed to update enemy assault data cache");

            EnemyAssaultManager.Data = null;
            EnemyAssaultManager.Initialize();
            Assert.Null(EnemyAssaultManager.Data);
            Assert.False(Server.S.Files.Exists("assaultData.cache"));
        }
    });

    [Fact]
    public void Duelists_around_the_player_find_their_opponents_one_after_another_the_nearest_first() => TestClient.Run(async client =>
    {
        var player = ServerProfile.S.LastKnownPosition!.Value;
        var centre = MapQuad.CentreAt(player);
        var toPlayer = player.ToVector2f() - centre.ToVector2f();
        int sight = StaticData.S.Settings.MaxVisibleDistance;
        MapDuelistInfo[] duelists = [.. new[] { sight - 1, -9, 20, sight + 1 }.Select(x => new MapDuelistInfo { Position = toPlayer + new Position2f(x, 0) })];
        ServerMap.S.AddQuads([new MapQuad { Static = new() { Id = 7, Position = centre }, Dynamic = new() { Id = 7, Duelists = [.. duelists] } }]);
        client.Lobby.Connect("Ann", "Ben", "Cid", "Dan");
        var found = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            await client.Pass(TimeSpan.FromSeconds(StaticData.S.Settings.System.DuelistInfoRequestsIntervalSec));
            found.Add(string.Concat(duelists.Select(x => x.BattleData == null ? '-' : '+')));
        }

        Assert.Equal(["-+--", "-++-", "+++-", "+++-"], found);
    });

    [Fact]
    public void A_search_that_fails_differs_from_one_that_finds_nobody() => TestClient.Run(async client =>
    {
        Task<NetOperationResult[]> answer = Task.FromResult<NetOperationResult[]>([new ArenaMatchmakingDataRes { NextVariantIndex = 3 }]);
        client.Lobby.Connect(_ => answer);
        var found = await client.Profile.SearchRemoteArenaBattleAsync(true, BattleType.Arena, checkBattlesCount: false, blockInput: true);
        Assert.Equal((false, null, 3), (found.isFatalError, found.battleData, client.Server.System.MatchmakingNextVariantIndex));

        answer = Task.FromResult<NetOperationResult[]>([]);
        found = await client.Profile.SearchRemoteArenaBattleAsync(true, BattleType.Arena, checkBattlesCount: false, blockInput: true);
        Assert.True(found.isFatalError);
        client.Server.Game.Log.ExpectError("ArenaMatchmakingDataRes result is expected, but returned: ");
    });
}
