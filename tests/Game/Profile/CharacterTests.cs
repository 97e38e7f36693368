using GameTests.App;
using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.Profile;

public class CharacterTests
{
    [Fact]
    public void A_new_player_chooses_who_he_is_and_what_he_is_called_before_he_can_leave() => MapGame.Run(map =>
    {
        ClientProfile.S.Base.CharacterDataRef = null;
        ClientProfile.S.Tutorial.CompletedHints = TutorialHintType.None;
        var window = WindowManager.S.PushWindow<CharacterWindow>(
            new CharacterWindow.WindowArgs { Mode = CharacterWindow.CharacterWindowMode.PlayerProfile, Profile = Client.S.Profile.GetProfileInfo() });
        map.Stage.Seconds(1);
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.True(WindowManager.S.IsTopWindow(window));

        map.Click("btHire");
        map.Stage.Until(() => WindowManager.S.IsTopWindow<ChangeNicknameWindow>());
        map.Stage.Seconds(1);
        WindowManager.S.OnBackButtonPressed();
        foreach (string refused in new[] { "", "Al", "f u c k", "\u200b\u3164 ", "\ufe0f\ufe0f\U000e0041" })
        {
            map.Find<TextField>("ifNickname").Value = refused;
            WindowManager.S.GetTopWindow<ChangeNicknameWindow>()!.OnConfirmClick();
            map.Stage.Seconds(1);
            Assert.True(DialogOverlay.S.IsDialogVisible, refused);
            DialogOverlay.S.CancelDialog();
            map.Stage.Seconds(1);
        }

        map.Find<TextField>("ifNickname").Value = "Alba of the Northern Woods";
        WindowManager.S.GetTopWindow<ChangeNicknameWindow>()!.OnConfirmClick();
        map.Stage.Until(() => !WindowManager.S.IsInStack(window));
        Assert.Equal("Alba of the Nort", ClientProfile.S.Base.Nickname);
        Assert.NotNull(ClientProfile.S.Base.CharacterDataRef);
    });

    /// <summary>Windows are made in the first minutes, while he still takes his first steps.</summary>
    [Fact]
    public void Who_has_done_the_first_steps_can_turn_to_his_pets_without_a_new_start() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("player-").FullName;
        using (var started = new StartedGame(game, folder))
        {
            started.Stage.Engine.Preferences.Set(EntryPoint.AcceptedKey, 1);
            started.WaitForMap();
            Assert.True(TutorialManager.TutorialActive);
            var window = WindowManager.S.PushWindow<CharacterWindow>(
                new CharacterWindow.WindowArgs { Mode = CharacterWindow.CharacterWindowMode.PetProfile });
            started.Stage.Seconds(1);
            ClientProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
            window!.OnChooseCharacterClick();
            started.Stage.Frames(2);
            Assert.Contains(started.Stage.Engine.Scenes.FindAll<ChooseCharacterWindow>(), x => x.Owner.ActiveInHierarchy);
        }

        Directory.Delete(folder, recursive: true);
    });
}
