using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Gifts;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Profile;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.App;

public class TutorialTests
{
    /// <summary>The game is closed and started again in the middle of every step.</summary>
    [Fact]
    public void A_new_player_is_led_to_a_team_of_three_and_goes_on_where_he_was() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        Play(started =>
        {
            Assert.Equal(TutorialStep.StepStarted, TutorialManager.CurrentStep);
            started.Stage.Until(static () => WindowManager.S.IsTopWindow<BannerWindow>());
            Assert.Empty(MapPlaceManager.S.AllPlaces);
            started.Stage.Frames(2);
        });
        Play(started =>
        {
            Assert.Equal(TutorialStep.StepStartupDialogShown, TutorialManager.CurrentStep);
            BeginCatch(started);
        });
        Play(started => Catch(started, TutorialStep.StepCreatureCatched1));
        Play(started => Catch(started, TutorialStep.StepCreatureCatched2));
        Play(started =>
        {
            started.Stage.Until(static () => TutorialManager.CurrentStep == TutorialStep.StepNewLevelGained);
            Touch<ChestMapView>(started);
            started.Click("pOpen");
            started.Stage.Until(static () => WindowManager.S.IsTopWindow<GainRewardWindow>());
            started.Stage.Seconds(1);
            started.Click("btConfirm");
            started.Stage.Until(static () => WindowManager.S.IsTopWindow<BannerWindow>());

            // Whatever fails now, his own streets come.
            ProgressIndicator.OnBeginProgress += Fail;
            started.Click("btContinue");
            started.Stage.Until(static () => MapLocationController.S is { Mode: MapGameMode.NoGPSMap } && !StateManager.IsSwitchingState);
            ProgressIndicator.OnBeginProgress -= Fail;
            game.Log.ExpectError("RunInParrallel ERROR!");
            game.Log.ExpectError("no progress is shown");
            Assert.True(TutorialManager.TutorialCompleted);
        });
        Play(started =>
        {
            started.Stage.Until(static () => WindowManager.S.IsTopWindow<ChangeNicknameWindow>());
            started.Stage.Seconds(1);
            started.Stage.Engine.Input.ReportText("Ada");
            started.Stage.Frames(2);
            WindowManager.S.GetWindow<ChangeNicknameWindow>()!.OnConfirmClick();
            started.Stage.Until(static () => WindowManager.S.IsTopWindow<MainWindow>());
        });
        Play(started =>
        {
            started.Stage.Until(static () => WindowManager.S.IsTopWindow<AmuletBonusWindow>());
            started.Stage.Seconds(1);
            WindowManager.S.OnBackButtonPressed();
            started.Stage.Seconds(2);
            Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
            Assert.Equal("Ada", ClientProfile.S.Base.Nickname);
            Assert.Equal([1L, 2, 3], ClientProfile.S.Collection.Creatures.Where(x => x.CollectionState == CreatureCollectionState.Collected).Select(x => x.DataRef));
            Assert.Equal(2, ClientProfile.S.Progress.Level);
        });
        Directory.Delete(folder, recursive: true);

        static void Fail() => throw new InvalidOperationException("no progress is shown");

        void Play(Action<StartedGame> step)
        {
            using var started = new StartedGame(game, folder);
            started.Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
            started.WaitForMap();
            step(started);
        }
    });

    private static void Touch<T>(StartedGame started)
        where T : class
    {
        started.Stage.Until(static () => MapPlaceManager.S.AllPlaces is [var place] && place.GetView<T>() != null);
        MapPlaceManager.S.PlaceOnClick(MapPlaceManager.S.AllPlaces[0]);
        started.Stage.Seconds(3);
    }

    private static void BeginCatch(StartedGame started)
    {
        Touch<CreatureMapView>(started);
        started.Click("btCatch");
        started.Stage.Until(static () => CatchManager.S is { CurrentStep: CatchManager.StepType.Catch });
    }

    private static void Catch(StartedGame started, TutorialStep next)
    {
        BeginCatch(started);
        CatchManager.S.Cheat_Win();

        // The creature is still to be seen.
        started.Stage.Seconds(1);
        Assert.Equal(next, TutorialManager.CurrentStep);
    }
}
