using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.App;

public class StartTests
{
    [Fact]
    public void A_new_player_accepts_the_terms_once_and_finds_his_game_again() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        using (var first = new StartedGame(game, folder))
        {
            var shown = Percents(first);
            first.Stage.Until(() => first.Stage.Engine.Scenes.Find("EntryPoint/ui/fader/viewRoot/pCompliance") is { ActiveInHierarchy: true });
            Assert.Equal([0, 1, 2, 3, 4, 14, 16, 19, 22, 24, 25, 31, 33, 38, 43, 48, 53, 63, 68], shown);
            Assert.Equal(GameState.GlobalMap, StateManager.S.State);

            first.Click("btComplianceContinueGame");
            Assert.NotNull(EntryPoint.S);
            first.Click("btComplianceLanguageDe");
            Assert.Contains("Nutzungsbedingungen", first.Find<Text>("lbCompliance").Shown, StringComparison.Ordinal);
            first.Click("complianceToggle");
            first.Click("btComplianceContinueGame");
            first.WaitForMap();
            Client.S.Profile.SetTutorialHintsState(TutorialHintType.MapCollection, 2);
            first.Stage.Seconds(2);
        }

        using var second = new StartedGame(game, folder);
        var again = Percents(second);
        second.WaitForMap();
        Assert.Equal([73, 100], again[^2..]);
        Assert.Equal(LocLanguage.DE, Localizer.Lang);
        Assert.Equal(2, ClientProfile.S.Tutorial.DuskMovementHintShown);
        Directory.Delete(folder, recursive: true);
    });

    [Fact]
    public void Rules_and_streets_are_where_the_player_stands_before_he_takes_a_step() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        for (int start = 0; start < 3; start++)
        {
            using var started = new StartedGame(game, folder);
            started.Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
            started.Stage.Until(static () => ClientProfile.S is { IsLoggedIn: true });
            var skipped = TutorialManager.SkipAsync();
            started.WaitForMap();
            Assert.Equal(MapLocationController.S.ActualPosition!.ToServer(), ServerProfile.S.LastKnownPosition);
            started.Stage.Until(static () => Map3D.S.IsTownThere);
            MapLocationController.S.UpdateLocation(Coordinates.convertVectorToCoordinates(new Vector3(20, 0, 0)), MovementType.Instant, isActualPosition: true);
        }

        Directory.Delete(folder, recursive: true);
    });

    [Fact]
    public void A_start_that_fails_says_why_and_can_be_tried_again() => TestGame.Run(game =>
    {
        using var started = new StartedGame(game);
        var resources = started.Stage.Engine.Resources;
        resources.Add("_gameData", new byte[] { 1, 2, 3 });
        started.Stage.Until(HasFailed);
        game.Log.ExpectError("RunInParrallel ERROR!");
        game.Log.ExpectError("BinSerializationException");
        Assert.NotEmpty(started.Find<Text>("lbFailure").Value);
        Assert.True(File.Exists(Path.Combine(started.Folder, "failed-start.log")));

        // The next one comes as far as the map.
        resources.Unload<byte[]>("_gameData");
        resources.Add("Windows/MainWindow", new TemplateReader(resources).Read("<Box/>", "a window without its class"));
        EntryPoint.S.OnTryAgainClick();
        started.Stage.Until(HasFailed);
        game.Log.ExpectError("MainWindow: required component not found");
        game.Log.ExpectError("Error switching state->GlobalMap");
        game.Log.ExpectError("RunInParrallel ERROR!");
        game.Log.ExpectError("NullReferenceException");

        resources.Unload<SceneObject>("Windows/MainWindow");
        started.Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
        EntryPoint.S.OnTryAgainClick();
        started.WaitForMap();
        started.Stage.Frames(2);
        Assert.Equal((0, 1, 1), (Count<EntryPoint>(), Count<GameManager>(), Count<WindowManager>()));

        bool HasFailed() => started.Stage.Engine.Scenes.Find("EntryPoint/ui/fader/viewRoot/pFailure") is { ActiveInHierarchy: true };

        int Count<T>()
            where T : Component => started.Stage.Engine.Scenes.FindAll<T>(includeInactive: true).Count;
    });

    [Fact]
    public void Texts_that_could_not_be_read_have_a_second_try() => TestGame.Run(game =>
    {
        using var started = new StartedGame(game);
        var resources = started.Stage.Engine.Resources;
        resources.Add(LocKeys.LocalizationResourceName, new byte[] { 1, 2, 3 });
        Localizer.OnLanguageChanged += () => resources.Unload<byte[]>(LocKeys.LocalizationResourceName);
        started.GoToMap();
        game.Log.ExpectError("Error loading localization");
        game.Log.ExpectError("BinSerializationException");
        Assert.DoesNotContain("?", Localizer.Get(LocKeys.ui_btOk), StringComparison.Ordinal);
    });

    [Fact]
    public void A_damaged_profile_is_replaced_by_the_one_before_or_kept_aside() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName, profile = Path.Combine(folder, "profile-131.data");
        long player = Play(started => started.Stage.Seconds(3));
        Damage(profile);
        Assert.Equal(player, Play(_ => Assert.Null(ProfileSerialization.DamagedProfile)));

        foreach (string file in Directory.GetFiles(folder, "profile*"))
            Damage(file);
        Assert.NotEqual(player, Play(started =>
        {
            started.Stage.Until(() => DialogOverlay.S.IsDialogVisible);
            Assert.Equal("rubbish", File.ReadAllText(Path.Combine(folder, ProfileSerialization.DamagedProfile!)));
        }));
        Directory.Delete(folder, recursive: true);

        static void Damage(string file)
        {
            using var writer = new StreamWriter(file);
            writer.Write("rubbish");
        }

        long Play(Action<StartedGame> look)
        {
            using var started = new StartedGame(game, folder);
            started.Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
            started.WaitForMap();
            look(started);
            return ClientProfile.S.PlayerId;
        }
    });

    /// <summary>What the loading screen says, change by change.</summary>
    private static List<int> Percents(StartedGame started)
    {
        var shown = new List<int>();
        var label = started.Stage.Engine.Scenes.FindAll<Text>(includeInactive: true).First(x => x.Owner.Name == "lbLoadingPersent");
        void Note(int change) => shown.Add(int.Parse(label.Value.TrimEnd('%'), System.Globalization.CultureInfo.InvariantCulture));
        ProgressIndicator.OnBeginProgress += () => Note(0);
        ProgressIndicator.OnProgressChanged += Note;
        ProgressIndicator.OnEndProgress += () => Note(0);
        return shown;
    }
}
