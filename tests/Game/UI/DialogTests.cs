/*
 * Checks modal dialogs, whose calls return a task that stays open until a button, the back key,
 * Enter or the hiding of the overlay answers it. The tests therefore keep the task, let time pass
 * on the stage, act, and only then await the answer. The last test does the same with the panel
 * for choosing a server.
 */
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.UI;

public class DialogTests
{
    [Fact]
    public void A_dialog_is_answered_by_its_buttons_and_the_back_key() => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var dialogs = stage.Manager.ShowOverlay<DialogOverlay>()!;
        stage.Manager.PushWindow<PlainWindow>();
        var asked = dialogs.ShowModalDialogAsync("Title", LocKeys.dlgNoVideoAdsText, LocKeys.ui_btNO, LocKeys.ui_btYES);
        // While a dialog is open, the windows below get no events.
        Assert.True(stage.Manager.IsEventsProcessingPaused);
        // The second request fails at once and must leave the first one open, which is answered
        // below.
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => dialogs.ShowModalDialogAsync("", "", LocKeys.ui_btOk));
        Assert.Equal("Another dialog already shown!", error.Message);
        // Gives the dialog time to come in before its button is clicked.
        stage.Seconds(1);
        stage.Click(Find("btTwo"));
        Assert.Equal(DialogResultType.SecondButton, await asked);

        stage.Seconds(1);
        var again = dialogs.ShowModalDialogAsync(new ResourceType("Amulet"), LocKeys.ui_btOk);
        stage.Manager.OnBackButtonPressed();
        Assert.Equal(DialogResultType.Cancelled, await again);
        // The dialog uses up the back key, so the window below must not have noted it.
        Assert.DoesNotContain("back", stage.Manager.GetWindow<PlainWindow>()!.Story);
        // Answered while it was still coming: it is gone all the same.
        stage.Seconds(1);
        Assert.False(dialogs.IsDialogVisible);

        // The name belongs to the place, and the button is the instance inside it.
        Button Find(string name) => dialogs.Owner.GetComponentsInChildren<ButtonPlace>().First(x => x.Owner.Name == name).GetExistingInstance<Button>()!;
    });

    [Theory]
    [InlineData(null, DialogResultType.FirstButton)]
    [InlineData(ButtonColor.Green, DialogResultType.SecondButton)]
    [InlineData(ButtonColor.Orange, null)]
    public void Enter_gives_the_expected_answer(ButtonColor? second, DialogResultType? expected) => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var dialogs = stage.Manager.ShowOverlay<DialogOverlay>()!;
        var asked = second is { } color
            ? dialogs.ShowModalDialogAsync("Title", "", LocKeys.ui_btNO, LocKeys.ui_btYES, new ModalDialogOptions { SecondButtonColor = color })
            : dialogs.ShowModalDialogAsync("Title", "", LocKeys.ui_btOk);
        stage.Seconds(1);
        stage.Manager.OnEnterPressed();
        // A dialog that Enter does not answer stays open, and awaiting it would not end, so it
        // counts as null. That is the case of the orange second button; a green one is chosen over
        // the first.
        Assert.Equal(expected, asked.IsCompleted ? await asked : null);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_button_is_heard_though_its_click_takes_it_away(bool isByEnter) => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        // The sound manager is put on the stage here, as the test listens for the sound of the
        // tap.
        stage.Engine.Resources.Load<SoundManager>("SoundManager")!.Instantiate();
        var dialogs = stage.Manager.ShowOverlay<DialogOverlay>()!;
        _ = dialogs.ShowModalDialogAsync("Title", "", LocKeys.ui_btOk);
        stage.Seconds(1);
        var button = dialogs.Owner.GetComponentsInChildren<Button>().First(static x => x.Look == "btn.blue");
        // The button hides itself during its own click, and the tap must sound all the same.
        button.Click += () => button.Owner.SetActive(false);
        if (isByEnter)
            stage.Manager.OnEnterPressed();
        else
            stage.Click(button);
        Assert.False(button.IsActive);
        Assert.Contains(stage.Engine.Audio.Voices, static x => x.Clip.Name == "Sounds/ButtonTap");
    });

    [Fact]
    public void Dialogs_of_the_connection_lie_over_the_others() => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var (dialogs, network) = (stage.Manager.ShowOverlay<DialogOverlay>()!, stage.Manager.ShowOverlay<NetworkOverlay>()!);
        var below = dialogs.ShowModalDialogAsync("a", "b", LocKeys.ui_btOk);
        var above = network.ShowModalDialogAsync("c", "d", LocKeys.ui_btOk);
        // The back key goes to the network dialog, though the other one was asked first and is
        // still open.
        stage.Manager.OnBackButtonPressed();
        Assert.Equal(DialogResultType.Cancelled, await above);
        Assert.True(dialogs.IsDialogVisible);
        stage.Manager.HideOverlay<DialogOverlay>();
        // Hiding the overlay answers the open dialog as cancelled, so its caller is not left
        // waiting.
        Assert.Equal(DialogResultType.Cancelled, await below);
    });

    [Fact]
    public void A_tester_chooses_a_server_which_is_remembered() => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var network = stage.Manager.ShowOverlay<NetworkOverlay>()!;
        var asked = network.ShowConfigPanelAsync();
        var field = network.Owner.GetComponentInChildren<TextField>()!;
        Assert.Equal("http://127.0.0.1:5001", field.Value);
        field.Value = "http://test";
        network.OnLocalConnectClick();
        Assert.Equal(["http://test"], (await asked)!.Urls);

        asked = network.ShowConfigPanelAsync();
        // The panel opens again with the address entered last, not with the one it started from.
        Assert.Equal("http://test", field.Value);
        network.OnOfflineConnectClick();
        // Playing offline is an answer with an empty list of addresses, not a null one.
        Assert.Empty((await asked)!.Urls);
    });
}
