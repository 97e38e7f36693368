using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>Everything about the connection to the lobby: waiting, errors above all other dialogs, and the choice of a server for testers.</summary>
public sealed class NetworkOverlay : UIOverlay<NetworkOverlay>, IGameEventQueueBlocker
{
    private readonly ModalDialog modalDialog;

    public bool IsDialogVisible => modalDialog.IsDialogVisible;

    public bool IsEventBlocked => modalDialog.IsEventBlocked;

    /// <summary>Lets a tester choose a server; without addresses the game is played alone.</summary>
    public Task<ConnectionConfig?> ShowConfigPanelAsync() => Task.FromResult<ConnectionConfig?>(null);

    public void ShowInputBlocker()
    {
    }

    public void HideInputBlocker()
    {
    }

    public void ShowConnectionWaiting()
    {
    }

    public void HideConnectionWaiting()
    {
    }

    public Task ShowConnectionWaitingAsync(bool animated) => Task.CompletedTask;

    public Task HideConnectionWaitingAsync(bool animated) => Task.CompletedTask;

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text) =>
        modalDialog.ShowModalDialogAsync(title, message, button1Text);

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, LocKey button2Text) =>
        modalDialog.ShowModalDialogAsync(title, message, button1Text, button2Text);

    public void CancelDialog() => modalDialog.CancelDialog();

    public override void OnShow(ShowOverlayArgs? args)
    {
    }

    public override void OnHide(HideOverlayArgs? args) => Clear();

    public override void Clear() => CancelDialog();

    public override UiProcessState OnBackButtonPressed()
    {
        if (!IsDialogVisible)
            return UiProcessState.None;
        CancelDialog();
        return UiProcessState.Handled;
    }
}
