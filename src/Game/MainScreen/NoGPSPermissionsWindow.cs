using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>The game may not know where the device is: the player can change that.</summary>
public sealed class NoGPSPermissionsWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbDescription;
    private bool hasPlayerAgreed;

    public bool IsEventBlocked => true;

    /// <summary>Where the system does not ask any more, the player has to change its settings himself.</summary>
    public void OnYesButtonClick()
    {
        if (Args<WindowArgs>()?.GPSPermissionStatus is not (PermissionResultType.PERMISSION_DENIED or PermissionResultType.PERMISSION_GRANTED))
            NativePlugin.OpenNativeLocationSettings();
        hasPlayerAgreed = true;
        OnCloseClick();
    }

    public void OnNoButtonClick() => OnCloseClick();

    public override void OnCloseClick()
    {
        base.OnCloseClick();
        Args<WindowArgs>()?.OnClosed?.Invoke(hasPlayerAgreed);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        hasPlayerAgreed = false;
        lbDescription.Value = Localizer.Get(new LocKey("NoGPSPermissionsWindow/PermissionDenied"));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public PermissionResultType GPSPermissionStatus { get; set; }

        /// <summary>Hears whether the player has agreed.</summary>
        public Action<bool>? OnClosed { get; set; }
    }
}
