using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>The panel of a question that the player must answer. One dialog at a time.</summary>
public sealed class ModalDialog : Component
{
    public SceneObject Root => Owner;

    public bool IsDialogVisible => Root.ActiveSelf;

    public bool IsEventBlocked => IsDialogVisible;

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, LocKey button1Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(Sprite icon, DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(Sprite icon, DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public Task<DialogResultType> ShowModalDialogAsync(IEnumerable<ResPriceData?> resRequired, DialogText title, LocKey button1Text, ModalDialogOptions? options = null) =>
        Task.FromResult(DialogResultType.Cancelled);

    public void CancelDialog() => Root.SetActive(false);
}
