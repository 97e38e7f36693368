using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.App;

public class UserEventsTests
{
    [Theory]
    [InlineData(true, "Ada")]
    [InlineData(false, "")]
    [InlineData(null, "")]
    public void The_first_name_is_proposed_by_the_device_if_it_answers_in_time(bool? answer, string proposed) => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        Client.S.Profile.SetTutorialHintsState(TutorialHintType.None, 0);
        PlatformServicesController.PlatformService = new Device(answer);
        _ = UserEventsQueue.S.ExecuteAsync(UiUserEvent.SelectCharacter, CancellationToken.None);
        started.Stage.Until(static () => WindowManager.S.IsTopWindow<ChangeNicknameWindow>(), 15);
        started.Stage.Seconds(1);
        Assert.Equal(proposed, started.Find<TextField>("ifNickname").Value);
        PlatformServicesController.PlatformService = null;
    });

    [Theory]
    [InlineData(0, typeof(ChangeNicknameWindow))]
    [InlineData(1000, typeof(CharacterWindow))]
    public void Who_can_be_several_people_is_asked_who_he_wants_to_be(int gems, Type asked) => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        Client.S.Profile.SetTutorialHintsState(TutorialHintType.None, 0);
        ClientProfile.S.Base.CharacterDataRef = ServerProfile.S.Base.CharacterDataRef = null;
        ServerProfile.S.ChangeResource(ResourceType.HardCurrency, gems);
        ClientProfile.S.ChangeResource(ResourceType.HardCurrency, gems);
        _ = UserEventsQueue.S.ExecuteAsync(UiUserEvent.SelectCharacter, CancellationToken.None);
        started.Stage.Until(() => WindowManager.S.GetTopWindow<BaseWindow>()?.GetType() == asked);
        Assert.Equal(asked == typeof(ChangeNicknameWindow), ClientProfile.S.Base.CharacterDataRef != null);
    });

    [Fact]
    public void Who_closes_the_game_instead_of_saying_where_he_is_is_asked_again() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        MapSource.Name.Value = "http://127.0.0.1:1";
        using (var first = StartedGame.OnMap(game, folder))
        {
            Client.S.Profile.SetTutorialHintsState(TutorialHintType.None, 0);
            _ = UserEventsQueue.S.ExecuteAsync(UiUserEvent.SelectCharacter, CancellationToken.None);
            first.Stage.Until(static () => WindowManager.S.IsTopWindow<ChangeNicknameWindow>(), 15);
            first.Find<TextField>("ifNickname").Value = "Ada";
            WindowManager.S.GetTopWindow<ChangeNicknameWindow>()!.OnConfirmClick();
            first.Stage.Until(static () => WindowManager.S.IsTopWindow<PlaceWindow>());
        }

        using (var second = new StartedGame(game, folder))
        {
            second.Stage.Until(static () => WindowManager.S?.GetTopWindow<PlaceWindow>() != null);
            WindowManager.S.GetTopWindow<PlaceWindow>()!.OnCloseClick();
            second.Stage.Until(static () => !ClientSettings.ShouldAskForPlace.Value);
        }

        Directory.Delete(folder, recursive: true);
    });

    [Fact]
    public void The_second_world_is_presented_once_and_the_banner_leads_there() => TestGame.Run(game =>
    {
        using var started = StartedGame.OnMap(game);
        var queue = UserEventsQueue.S;
        queue.TryAddEvent(UiUserEvent.BannerDuskWorld);
        queue.ResumeProcessing();
        started.Stage.Seconds(1);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());

        ClientProfile.S.Progress.Level = 4;
        queue.TryAddEvent(UiUserEvent.BannerDuskWorld);
        started.Stage.Until(static () => WindowManager.S.IsTopWindow<BannerWindow>());
        started.Stage.Seconds(1);
        started.Click("btContinue");
        started.Click("btContinue");
        started.Stage.Until(static () => WindowManager.S.IsTopWindow<MainWindow>());
        Assert.True(TopPanelOverlay.S.MapSelectVisible);

        TopPanelOverlay.S.HideMapSelect(instant: true);
        queue.TryAddEvent(UiUserEvent.BannerDuskWorld);
        queue.ResumeProcessing();
        started.Stage.Seconds(1);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    /// <summary>A device that knows the player, or doesn't, or never says so.</summary>
    private sealed class Device(bool? answer) : IPlatformService
    {
        public bool IsAuthenticated() => answer == true;

        public void SignIn(Action<bool>? callback)
        {
            if (answer is { } known)
                callback?.Invoke(known);
        }

        public bool CanSignOut() => false;

        public bool SignOut() => false;

        public string GetAccountID() => "1";

        public string GetUserName() => "Ada";

        public void ReportAchievementProgress(string achievementID, double progress, Action<bool>? callback) => throw new NotSupportedException();

        public void ReportLeaderboardScore(long score, string leaderboardID, Action<bool>? callback) => throw new NotSupportedException();

        public void DownloadPlayerAvatar(Component host, Action<Texture?>? callback) => throw new NotSupportedException();
    }
}
