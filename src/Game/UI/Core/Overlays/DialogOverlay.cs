using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>
/// The game's one modal dialog: <c>await DialogOverlay.S.ShowModalDialogAsync(title, message, LocKeys.ui_btNO, LocKeys.ui_btYES)</c>. Titles and
/// messages are keys or ready texts. Of two buttons the first refuses and the second accepts.
/// </summary>
public sealed class DialogOverlay : UIOverlay<DialogOverlay>, IGameEventQueueBlocker
{
    private readonly ModalDialog modalDialog;

    public bool IsDialogVisible => modalDialog.IsDialogVisible;

    /// <summary>It has been answered and can still be seen.</summary>
    public bool IsLeaving => modalDialog.IsLeaving;

    public bool IsEventBlocked => modalDialog.IsEventBlocked;

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(title, message, button1Text, options);

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(title, message, button1Text, button2Text, options);

    /// <summary>Explains a resource by its own name and description.</summary>
    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, LocKey button1Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(rType, button1Text, options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(rType, button1Text, button2Text, options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(rType, title, message, button1Text, options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(rType, title, message, button1Text, button2Text, options);

    public Task<DialogResultType> ShowModalDialogAsync(DialogIcon icon, DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(icon, title, message, button1Text, options);

    public Task<DialogResultType> ShowModalDialogAsync(DialogIcon icon, DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(icon, title, message, button1Text, button2Text, options);

    /// <summary>Lists what is missing for something.</summary>
    public Task<DialogResultType> ShowModalDialogAsync(IEnumerable<ResPriceData?> resRequired, DialogText title, LocKey button1Text, ModalDialogOptions? options = null) =>
        modalDialog.ShowModalDialogAsync(resRequired, title, button1Text, options);

    public void CancelDialog() => modalDialog.CancelDialog();

    public override void OnShow(ShowOverlayArgs? args) => modalDialog.Root.SetActive(false);

    public override void OnHide(HideOverlayArgs? args) => Clear();

    public override void Clear() => modalDialog.CancelDialog();

    public override UiProcessState OnBackButtonPressed()
    {
        if (!IsDialogVisible)
            return UiProcessState.None;
        CancelDialog();
        return UiProcessState.Handled;
    }
}
