using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>Tells what the game needs the player's permission for, and asks the system to ask him.</summary>
public sealed class PermissionsWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly SceneObject pCamera;
    private readonly SceneObject pGPS;
    private readonly SceneObject pFiles;
    private readonly SceneObject pCommon;
    private readonly SceneObject btCancel;

    [NotCopied]
    private CancellationTokenSource cts = new();

    public bool IsEventBlocked => true;

    public void OnGrantClick() => RequestPermissionsAndWaitAsync().RunInParrallel(configureAwait: true);

    public override void OnCloseClick()
    {
        cts.Cancel();
        Args<WindowArgs>()?.WasCancelled = true;
        base.OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = Args<WindowArgs>() ?? new WindowArgs();
        pFiles.SetActive(args.NeedFiles);
        pGPS.SetActive(args.NeedGPS);
        pCamera.SetActive(args.NeedCamera);
        pCommon.SetActive(args is { NeedFiles: false, NeedGPS: false, NeedCamera: false });
        btCancel.SetActive(args.CanCancel);
        Owner.RecursiveUpdateLayout();
        AnalyticsController.TrackEvent(MetricaKeys.windowPermissionsShown);
        EntryPoint.S?.SetUIVisible(false);
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        EntryPoint.S?.SetUIVisible(true);
    }

    protected override void OnAddedToCache() => cts = new CancellationTokenSource();

    private async Task RequestPermissionsAndWaitAsync()
    {
        var args = Args<WindowArgs>();
        if (args?.RequiredPermissions is { Length: > 0 } required)
            await NativePlugin.RequestPermissionsAndWaitAsync(required, cts.Token);
        args?.WasCancelled = false;
        ClosePopupWindow();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public PermissionType[]? RequiredPermissions { get; set; }

        public bool NeedFiles { get; set; }

        public bool NeedGPS { get; set; }

        public bool NeedCamera { get; set; }

        public bool CanCancel { get; set; }

        /// <summary>Afterwards: the player has closed the window instead.</summary>
        public bool WasCancelled { get; set; }
    }
}
