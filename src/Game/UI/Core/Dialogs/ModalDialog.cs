using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Core;

/// <summary>
/// The panel of a question that the player must answer, one at a time. It shows a message, an icon with a message, or what is missing for
/// something; the first button refuses when there are two.
/// </summary>
public sealed class ModalDialog : Component
{
    private const float BackdropAlpha = 0.86f;

    private readonly SceneObject pRoot;
    private readonly Control? imgBack;
    private readonly PopupWindowAnimationManager? AnimManager;
    private readonly Text lbTitle;
    private readonly Text lbHeader;
    private readonly Text lbMessage;
    private readonly ButtonPlace btOne;
    private readonly ButtonPlace btTwo;
    private readonly SceneObject? pImageRoot;
    private readonly Image pResource;
    private readonly Node? pReqResListRoot;
    private readonly SceneObject blueButtonPrefab;
    private readonly SceneObject greenButtonPrefab;
    private readonly SceneObject orangeButtonPrefab;
    private readonly SceneObject redButtonPrefab;
    private readonly ReqResourceItem reqResItem;

    [NotCopied]
    private readonly AsyncEvent buttonClick = new();

    /// <summary>Somebody waits for an answer, or has shown the panel; otherwise it is gone or on its way out.</summary>
    private bool isWanted;

    [NotCopied]
    private readonly ModalDialogOptions defaultOptions = new() { SecondButtonColor = ButtonColor.Orange };

    private DialogResultType lastResult;

    public SceneObject Root => pRoot;

    public bool IsDialogVisible => pRoot.ActiveSelf;

    public bool IsEventBlocked => IsDialogVisible;

    /// <summary>It can still be seen, but takes no more answers.</summary>
    public bool IsLeaving => IsDialogVisible && !isWanted;

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        ShowAsync(new Content(title, message, [button1Text]), options);

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        ShowAsync(new Content(title, message, [button1Text, button2Text]), options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, LocKey button1Text, ModalDialogOptions? options = null) =>
        ShowResourceAsync(rType, x => new Content(x.LocName, x.LocDesc, [button1Text], new DialogIcon(x.defaultIcon)), options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        ShowResourceAsync(rType, x => new Content(x.LocName, x.LocDesc, [button1Text, button2Text], new DialogIcon(x.defaultIcon)), options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        ShowResourceAsync(rType, x => new Content(title, message, [button1Text], new DialogIcon(x.defaultIcon)), options);

    public Task<DialogResultType> ShowModalDialogAsync(ResourceType rType, DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        ShowResourceAsync(rType, x => new Content(title, message, [button1Text, button2Text], new DialogIcon(x.defaultIcon)), options);

    public Task<DialogResultType> ShowModalDialogAsync(DialogIcon icon, DialogText title, DialogText message, LocKey button1Text, ModalDialogOptions? options = null) =>
        ShowAsync(new Content(title, message, [button1Text], icon), options);

    public Task<DialogResultType> ShowModalDialogAsync(DialogIcon icon, DialogText title, DialogText message, LocKey button1Text, LocKey button2Text, ModalDialogOptions? options = null) =>
        ShowAsync(new Content(title, message, [button1Text, button2Text], icon), options);

    public Task<DialogResultType> ShowModalDialogAsync(IEnumerable<ResPriceData?> resRequired, DialogText title, LocKey button1Text, ModalDialogOptions? options = null) =>
        ShowAsync(new Content(title, null, [button1Text], Required: resRequired), options);

    public void OnFirstButtonClick() => Answer(DialogResultType.FirstButton);

    public void OnSecondButtonClick() => Answer(DialogResultType.SecondButton);

    public void CancelDialog() => Answer(DialogResultType.Cancelled);

    public void ShowDialogPanel()
    {
        isWanted = true;
        pRoot.SetActive(true);
        if (AnimManager == null)
            return;
        AnimManager.Showing();
        FadeBackdrop(0, BackdropAlpha, AnimManager.ShowingDuration);
    }

    public void HideDialogPanel()
    {
        isWanted = false;
        if (!IsDialogVisible)
            return;
        if (AnimManager is not { HasAnimation: true })
        {
            pRoot.SetActive(false);
            return;
        }

        AnimManager.Hiding(() => pRoot.SetActive(isWanted));
        FadeBackdrop(BackdropAlpha, 0, AnimManager.HidingDuration);
    }

    public void ApplyOptions(ModalDialogOptions options)
    {
        SetLook(btOne, options.FirstButtonColor);
        SetLook(btTwo, options.SecondButtonColor);
        lbHeader.Owner.SetActive(!options.HeaderText.IsNullOrEmpty());
        lbHeader.Value = options.HeaderText ?? "";
    }

    public SceneObject? GetButtonPrefab(ButtonColor color) => color switch
    {
        ButtonColor.Blue => blueButtonPrefab,
        ButtonColor.Green => greenButtonPrefab,
        ButtonColor.Orange => orangeButtonPrefab,
        ButtonColor.Red => redButtonPrefab,
        _ => null,
    };

    protected override void OnCreate()
    {
        pRoot.SetActive(false);
        pImageRoot?.SetActive(false);
    }

    private static void SetCaption(ButtonPlace place, LocKey? caption)
    {
        place.Owner.SetActive(caption != null);
        if (caption is { } key)
            place.Text = Localizer.Get(key);
    }

    private void SetLook(ButtonPlace place, ButtonColor color)
    {
        place.ItemPrefab = GetButtonPrefab(color);
        place.AfterEdit();
    }

    private Task<DialogResultType> ShowResourceAsync(ResourceType rType, Func<ResourceParameters, Content> describe, ModalDialogOptions? options) =>
        GlobalSettings.S.LoadParameters(rType) is { } parameters
            ? ShowAsync(describe(parameters), options)
            : Task.FromResult(DialogResultType.Cancelled);

    private async Task<DialogResultType> ShowAsync(Content content, ModalDialogOptions? options)
    {
        // The one before may still be on its way out.
        while (IsLeaving)
            await Frame.Next();
        if (IsDialogVisible)
            throw new InvalidOperationException("Another dialog already shown!");
        ApplyOptions(options ?? defaultOptions);
        pImageRoot?.SetActive(content.Icon != null);
        pResource.Src = content.Icon?.Name;
        pResource.Color = options?.IconColor ?? Color.White;
        lbMessage.Owner.SetActive(content.Message != null);
        lbMessage.Value = content.Message?.Value ?? "";
        ListRequired(content.Required);
        ShowDialogPanel();
        lbTitle.Value = content.Title.Value;
        SetCaption(btOne, content.Buttons[0]);
        SetCaption(btTwo, content.Buttons.Length > 1 ? content.Buttons[1] : null);
        pRoot.RecursiveUpdateLayout();
        lastResult = DialogResultType.Cancelled;
        buttonClick.Reset();
        try
        {
            await buttonClick.WaitAsync();
        }
        catch (OperationCanceledException)
        {
            lastResult = DialogResultType.Cancelled;
        }

        return lastResult;
    }

    private void ListRequired(IEnumerable<ResPriceData?>? required)
    {
        if (pReqResListRoot == null)
            return;
        pReqResListRoot.DestroyAllChildren();
        pReqResListRoot.Owner.SetActive(required != null);
        foreach (var price in required ?? [])
        {
            if (price != null)
                reqResItem.Instantiate(pReqResListRoot).Init(price.Type, price.Amount);
        }
    }

    private void Answer(DialogResultType result)
    {
        HideDialogPanel();
        lastResult = result;
        buttonClick.FireEvent();
    }

    private void FadeBackdrop(float from, float to, float seconds)
    {
        if (imgBack == null || Tween.IsRunning(imgBack))
            return;
        imgBack.Alpha = from;
        Tween.Run(imgBack, seconds, t => imgBack.Alpha = from + (to - from) * t).Unscaled();
    }

    private sealed record Content(DialogText Title, DialogText? Message, LocKey[] Buttons, DialogIcon? Icon = null, IEnumerable<ResPriceData?>? Required = null);
}
