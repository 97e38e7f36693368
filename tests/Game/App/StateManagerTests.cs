using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.App;

public class StateManagerTests
{
    [Fact]
    public void One_change_at_a_time_and_a_failed_one_leads_back_to_a_map_that_is_whole() => TestGame.Run(async game =>
    {
        using var started = StartedGame.OnMap(game);
        var states = StateManager.S;
        var told = new List<GameState>();
        states.OnStateChanged += told.Add;

        var gate = new TaskCompletionSource();
        var first = states.SwitchStateAsync(GameState.Catch, () => gate.Task);
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => states.SwitchToGlobalMapAsync(new GlobalMapDesc()));
        Assert.Equal("Recursive switching states is not enabled!", error.Message);
        Assert.True(StateManager.IsSwitchingState);
        gate.SetResult();
        await first;
        Assert.False(StateManager.IsSwitchingState);

        foreach (var failure in new Exception[] { new IOException("no arena"), new OperationCanceledException("nobody waits") })
        {
            var map = Map3D.S;
            Assert.Same(failure, await Assert.ThrowsAnyAsync<Exception>(() => states.SwitchStateAsync(GameState.Battle, () => throw failure)));
            game.Log.ExpectError($"Error switching state->Battle: {failure.GetType()}: {failure.Message}");
            Assert.Equal(GameState.Battle, states.State);
            while (states.State != GameState.GlobalMap || StateManager.IsSwitchingState)
                await started.Stage.Engine.Frame.Next();
            Assert.False(map.IsAlive());
        }

        Assert.Equal([GameState.Catch, GameState.Battle, GameState.GlobalMap, GameState.Battle, GameState.GlobalMap], told);
        Assert.Equal("Game", started.Stage.Engine.Scenes.Active.Name);
    });

    /// <summary>Otherwise a map without its places, or a catch that never ends. What always fails keeps nobody out.</summary>
    [Theory]
    [InlineData("OnCreate", 1, 0)]
    [InlineData("OnStart", 1, 0)]
    [InlineData("OnStart", 5, 3)]
    public void What_fails_while_a_scene_begins_has_a_second_try(string callback, int failures, int left) => TestGame.Run(async game =>
    {
        using var started = StartedGame.OnMap(game);
        var engine = started.Stage.Engine;
        engine.Resources.Add("Scenes/Frail", new TemplateReader(engine.Resources).Read("<Scene><Object><Frail/></Object></Scene>", "Scenes/Frail"));
        engine.Preferences.Set(callback, failures);
        await StateManager.S.LoadSceneAsync("Frail");
        for (int i = left; i < failures; i++)
            game.Log.ExpectError("it can't begin");
        Assert.Equal(("Frail", left), (engine.Scenes.Active.Name, engine.Preferences.GetInt(callback)));
        Assert.Equal(left == 0, engine.Scenes.Active.IsWhole);
    });

    [Fact]
    public void The_whole_game_finds_opponents_in_the_lobby_it_was_given() => TestGame.Run(async game =>
    {
        using var started = StartedGame.OnMap(game);
        Assert.Null(await FindAsync());
        started.Lobby.Connect("Anna", "Berta");
        Assert.Equal(("Anna", "Berta"), (await FindAsync(), await FindAsync()));

        static async Task<string?> FindAsync()
        {
            var found = await Client.S.Profile.SearchRemoteArenaBattleAsync(true, BattleType.Arena, checkBattlesCount: false, blockInput: true);
            return DataProtection.Decrypt(found.battleData?.EnemyName);
        }
    });

    [Fact]
    public void Whoever_tries_again_asks_the_lobby_also_after_a_first_login_that_ended_badly() => TestGame.Run(async game =>
    {
        using var started = new StartedGame(game);
        started.Lobby.Connect();
        started.Lobby.Disconnect();
        started.GoToMap();
        game.Log.ExpectError("NewConnectionRes result is expected");
        Assert.True(Client.S.Lobby.IsUsingOfflineProfile);
        started.Lobby.Requests.Clear();
        await StateManager.S.ReconnectAsync();
        game.Log.ExpectError("NewConnectionRes result is expected");
        Assert.Contains(started.Lobby.Requests, x => x is NewConnectionReq);
        Assert.True(ClientProfile.S.IsLoggedIn);
    });

    [Fact]
    public void Whoever_plays_on_after_connecting_went_wrong_is_saved() => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        started.Lobby.Connect();
        StateManager.S.BeginConnectToServerAsync(new ConnectionConfig { Urls = null! }).RunInParrallel(configureAwait: true);
        started.Stage.Seconds(2);
        game.Log.ExpectError(nameof(NullReferenceException));
        Client.S.Profile.IncStatsCounter("steps");
        started.Stage.Seconds(2);
        Assert.False(ServerProfile.S.HasUnsavedChanges);
    });

    [Fact]
    public void A_question_that_was_asked_on_the_map_does_not_follow_the_player() => TestGame.Run(async game =>
    {
        using var started = StartedGame.OnMap(game);
        LocationReceiver.S.IsOn = true;
        WindowManager.S.GetWindow<MainWindow>()!.OnGPSLinkClick();
        Assert.True(DialogOverlay.S.IsDialogVisible);
        await StateManager.S.SwitchToCreatureCatchAsync(new CatchDesc { Parameters = GlobalSettings.S.LoadParameters(StaticData.S.Creatures[1]) });
        Assert.False(DialogOverlay.S.IsDialogVisible);
    });

    [Theory]
    [InlineData(9.9, 0, 0)]
    [InlineData(10, 1, 0)]
    [InlineData(59.9, 1, 0)]
    [InlineData(60, 0, 1)]
    public void An_absence_counts_by_its_length(double seconds, int shortOnes, int longOnes) => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        int foundShort = 0, foundLong = 0;
        GameManager.S.OnMinTimeLosingFocus += () => foundShort++;
        GameManager.S.OnFullLosingFocus += _ => foundLong++;
        started.Stage.Engine.SetPaused(true);
        game.Clock.Advance(TimeSpan.FromSeconds(seconds));
        started.Stage.Engine.SetPaused(false);
        Assert.Equal((0, 0), (foundShort, foundLong));
        started.Stage.Frames();
        Assert.Equal((shortOnes, longOnes), (foundShort, foundLong));
    });

    /// <summary>A callback fails as often as the preference of its name says.</summary>
    private sealed class Frail : Component
    {
        protected override void OnCreate() => Begin(nameof(OnCreate));

        protected override void OnStart() => Begin(nameof(OnStart));

        private void Begin(string callback)
        {
            int failures = Engine.Preferences.GetInt(callback);
            if (failures == 0)
                return;
            Engine.Preferences.Set(callback, failures - 1);
            throw new InvalidOperationException("it can't begin");
        }
    }
}
