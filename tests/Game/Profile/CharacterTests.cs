using GameTests.Map;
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
        foreach (string refused in new[] { "", "Al", "f u c k" })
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
}
