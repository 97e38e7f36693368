using OrvikClient.App;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>Everything about the connection to the lobby: waiting, errors above all other dialogs, and the choice of a server for testers.</summary>
public sealed class NetworkOverlay : UIOverlay<NetworkOverlay>, IGameEventQueueBlocker
{
    private const string LocalHostKey = "local_host";
    private const string DefaultLocalHost = "http://127.0.0.1:5001";

    private static readonly LogCat Log = new("UI");

    private readonly ModalDialog modalDialog;
    private readonly Fader connectingFader;
    private readonly SceneObject inputBlocker;
    private readonly SceneObject pConfig;
    private readonly TextField edLocalhost;

    /// <summary>The server that developers of this build share.</summary>
    private readonly string developmentHost = "";

    [NotCopied]
    private readonly AsyncEvent configButtonClick = new();

    [NotCopied]
    private ConnectionConfig? config;

    public bool IsDialogVisible => modalDialog.IsDialogVisible;

    public bool IsEventBlocked => modalDialog.IsEventBlocked;

    /// <summary>Lets a tester choose a server; without addresses the game is played alone.</summary>
    public async Task<ConnectionConfig?> ShowConfigPanelAsync()
    {
        EntryPoint.S?.SetUIVisible(false);
        edLocalhost.Value = Engine.Preferences.GetString(LocalHostKey, DefaultLocalHost);
        pConfig.SetActive(true);
        configButtonClick.Reset();
        try
        {
            await configButtonClick.WaitAsync();
        }
        catch (OperationCanceledException ex)
        {
            Log.Log($"Connection configuration was cancelled: {ex.Message}");
        }

        pConfig.SetActive(false);
        EntryPoint.S?.SetUIVisible(true);
        return config;
    }

    public void OnLocalConnectClick()
    {
        Engine.Preferences.Set(LocalHostKey, edLocalhost.Value);
        Choose(new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [edLocalhost.Value] });
    }

    public void OnDevelopConnectClick() => Choose(new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [developmentHost] });

    public void OnOfflineConnectClick() => Choose(new ConnectionConfig());

    public void ShowInputBlocker() => inputBlocker.SetActive(true);

    public void HideInputBlocker() => inputBlocker.SetActive(false);

    public void ShowConnectionWaiting()
    {
        if (connectingFader.Owner.ActiveSelf)
            return;
        Log.LogWarning("ShowConnectionWaiting");
        connectingFader.FadeIn();
    }

    public void HideConnectionWaiting() => connectingFader.FadeOut();

    /// <summary>Ends when the screen is covered.</summary>
    public Task ShowConnectionWaitingAsync(bool animated) => connectingFader.ShowAsync(animated);

    /// <summary>Ends when the screen is free.</summary>
    public Task HideConnectionWaitingAsync(bool animated) =>
        connectingFader.Owner.ActiveSelf ? connectingFader.HideAsync(animated) : Task.CompletedTask;

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text) =>
        AboveLoadingScreenAsync(() => modalDialog.ShowModalDialogAsync(title, message, button1Text));

    public Task<DialogResultType> ShowModalDialogAsync(DialogText title, DialogText message, LocKey button1Text, LocKey button2Text) =>
        AboveLoadingScreenAsync(() => modalDialog.ShowModalDialogAsync(title, message, button1Text, button2Text));

    public void CancelDialog() => modalDialog.CancelDialog();

    public override void OnShow(ShowOverlayArgs? args) => connectingFader.Hide();

    public override void OnHide(HideOverlayArgs? args) => Clear();

    public override void Clear()
    {
        CancelDialog();
        connectingFader.Hide();
    }

    public override UiProcessState OnBackButtonPressed()
    {
        if (!IsDialogVisible)
            return UiProcessState.None;
        CancelDialog();
        return UiProcessState.Handled;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        pConfig.SetActive(false);
        inputBlocker.SetActive(false);
    }

    private static async Task<DialogResultType> AboveLoadingScreenAsync(Func<Task<DialogResultType>> show)
    {
        EntryPoint.S?.SetUIVisible(false);
        try
        {
            return await show();
        }
        finally
        {
            EntryPoint.S?.SetUIVisible(true);
        }
    }

    private void Choose(ConnectionConfig chosen)
    {
        config = chosen;
        configButtonClick.FireEvent();
    }
}
