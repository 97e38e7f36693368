/*
 * Checks the event whose progress all players share: what the client shows, how it takes over a
 * new goal, and what it keeps on the device. Start turns a gathering event into a running
 * cooperative one and connects a lobby that answers from the given info. The tests then let time
 * pass, so that the client asks on its own, and compare the controller with the settings.
 */
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Leaderboards;

public class CooperativeEventsTests
{
    /// <summary>
    /// Looked up at each use, because every start of a client brings another controller.
    /// </summary>
    private static CooperativeEventsController Event => Client.S.CooperativeEvents;

    /// <summary>
    /// Not to be kept in a variable either, since a test replaces RemoteGameData as a whole.
    /// </summary>
    private static SettingsInfo Settings => StaticData.S.RemoteGameData.Settings;

    /// <summary>What the lobby says about an event that is over counts for nothing.</summary>
    [Theory]
    [InlineData(5, 1200, 5, 3, 1200, 42, true)]
    [InlineData(4, 1200, 5, 3, 3, 1, false)]
    [InlineData(4, 1200, 4, 3, 0, 0, false)]
    [InlineData(5, 999, 5, 0, 999, 42, false)]
    public void All_see_what_all_have_done(int lobbyIteration, int progress, int ownIteration, int own, int shown, int players, bool isReached) =>
        TestClient.Run(async client =>
        {
            // Start makes 5 the current iteration with a goal of 1000. An answer for 4 is ignored,
            // so the player sees his own 3 and a count of 1; if his own counter is from 4 too,
            // both are 0.
            Start(client, new ExorcsimGlobalEventInfo { Iteration = lobbyIteration, Goal = 1000, PlayersCount = 42, Progress = progress });
            // Server and client each hold a copy of the progress, and both are set so that they
            // agree.
            foreach (var progress in new[] { ServerProfile.S.Progress, ClientProfile.S.Progress })
                (progress.ExorcismGlobalEventIteration, progress.ExorcismGlobalEventCounter) = (ownIteration, own);
            await client.Pass(TimeSpan.FromSeconds(31));
            Assert.Equal((shown, players, isReached), (Event.ExorcsimGlobalEventProgress, Event.ExorcsimGlobalEventPlayersCount, Event.IsExorcsimGlobalEventGoalReached));
        });

    [Fact]
    public void A_new_goal_holds_for_the_rules_and_after_a_restart() => TestGame.Run(async game =>
    {
        // The device outlives the clients, so starting another one with it amounts to a restart.
        var device = new MemorySystemData();
        var info = new ExorcsimGlobalEventInfo { Iteration = 6, Goal = 1500, PlayersCount = 42, Progress = 640 };
        using (var client = await TestClient.StartAsync(game, device))
        {
            int changes = 0;
            Event.OnExorcsimGlobalEventDataChanged += _ => changes++;
            Start(client, info);
            await client.Pass(TimeSpan.FromMinutes(10));
            // The lobby's iteration 6 and goal 1500 replace the 5 and 1000 from Start. Several
            // identical answers in ten minutes make only one change.
            Assert.Equal((6, 1500, 1), (Settings.ExorcismGlobalEventIteration, Settings.ExorcismGlobalEventGoal, changes));
            Assert.InRange(client.Lobby.Requests.OfType<ExorcsimGlobalEventInfoReq>().Count(), 5, 10);

            info.Goal = 1500;
            // New game data with another goal reaches the event at once, without the lobby, and
            // counts as the second change.
            StaticData.S.RemoteGameData = new GameDataInfo { Settings = new SettingsInfo { ExorcismGlobalEventGoal = 2000 } };
            Assert.Equal((2000, 2), (Event.ExorcsimGlobalEventData!.Goal, changes));
        }

        // The file is compared byte by byte, so any change to its layout fails here.
        Assert.Equal("06000000DC0500002A00000080020000", Convert.ToHexString(device.Files["cooperativeEvents.cache"]));
        // Start isn't called again, so the 640 has to come from the device.
        using (await TestClient.StartAsync(game, device))
            Assert.Equal(640, Event.ExorcsimGlobalEventProgress);
        // Two bytes are too few to read: the client starts without event data, deletes the file
        // and logs an error.
        device.Files["cooperativeEvents.cache"] = [1, 2];
        using (await TestClient.StartAsync(game, device))
            Assert.Null(Event.ExorcsimGlobalEventData);
        Assert.False(device.Files.ContainsKey("cooperativeEvents.cache"));
        game.Log.ExpectError("Failed to load cooperative events data from cache, error: ");
    });

    /// <summary>One of the game's events becomes the common one, and begins.</summary>
    private static void Start(TestClient client, ExorcsimGlobalEventInfo info)
    {
        LeaderboardLobby.Play(0, 0);
        client.Server.System.CanShowDuelists = false;
        var common = StaticData.S.GatheringEvents[0];
        common.IsCooperativeEvent = true;
        common.MapWorld = null;
        ServerProfile.S.Progress.Level = 2;
        // Begun an hour ago and lasting 24, the event has 23 hours left, far more than the tests
        // let pass.
        StaticData.S.RemoteGameData.GameEvents[common.DataId] = new GameEventInfo { EventId = common.DataId, StartDateUtc = GameplayTime.UtcNow.AddHours(-1), DurationHours = 24 };
        (Settings.ExorcismGlobalEventIteration, Settings.ExorcismGlobalEventGoal, Settings.CooperativeEventsDataUpdatePeriod) = (5, 1000, 60);
        // Each answer copies info afresh, so the client never holds the test's own object. The
        // leaderboard requests get empty results.
        client.Lobby.Connect(request => Task.FromResult<NetOperationResult[]>(request switch
        {
            ExorcsimGlobalEventInfoReq => [new ExorcsimGlobalEventInfoRes { Data = new() { Iteration = info.Iteration, Goal = info.Goal, PlayersCount = info.PlayersCount, Progress = info.Progress } }],
            GlobalLeaderboardDataReq => [new GlobalLeaderboardDataRes()],
            DuelistsLeaderboardDataReq => [new DuelistsLeaderboardDataRes()],
            GladiatorArenaLeaderboardDataReq => [new GladiatorArenaLeaderboardDataRes()],
            _ => [],
        }));
    }
}
