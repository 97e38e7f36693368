using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.MainScreen;

/// <summary>What the player is asked when the game doesn't learn where his device is.</summary>
public static class LocationDialogs
{
    public static bool IsGranted => Location.GPSPermissionStatus == PermissionResultType.PERMISSION_GRANTED;

    private static MapLocationController Location => MapLocationController.S;

    /// <summary>Asks for whatever is missing: the permission, or else a receiver that is switched on.</summary>
    /// <param name="permissionAsked">Told when the system asks for the permission.</param>
    /// <param name="receiverSwitchedOn">Told when the player has done so.</param>
    public static async Task SolveAsync(MetricaKey? permissionAsked = null, MetricaKey? receiverSwitchedOn = null)
    {
        if (IsGranted)
        {
            await ProposeReceiverAsync(receiverSwitchedOn);
            return;
        }

        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.dlgGPSNoPermissionsTitle, LocKeys.dlgGPSNoPermissionsText, LocKeys.dlgGPSNoPermissionsBtCancel, LocKeys.dlgGPSNoPermissionsBtPermissions);
        if (answer == DialogResultType.SecondButton)
            await RequestPermissionAsync(permissionAsked);
    }

    /// <summary>Has the system ask. Where it doesn't ask any more, the player learns what he can do himself.</summary>
    /// <param name="asked">Told when it does.</param>
    public static async Task RequestPermissionAsync(MetricaKey? asked = null)
    {
        if (Location.GPSPermissionStatus is not (PermissionResultType.PERMISSION_DENIED or PermissionResultType.PERMISSION_GRANTED))
        {
            await ShowNoPermissionsAsync();
            return;
        }

        Track(asked);
        GlobalSettings.S.Session.GPSPermissionWindowShown = true;
        await NativePlugin.RequestPermissionsAndWaitAsync([PermissionType.ACCESS_FINE_LOCATION]);
        ReadPermissionAgain();
    }

    public static Task ShowNoPermissionsAsync(Action<bool>? onClosed = null) => WindowManager.S.PushModalWindowAsync<NoGPSPermissionsWindow>(
        new NoGPSPermissionsWindow.WindowArgs { GPSPermissionStatus = Location.GPSPermissionStatus, OnClosed = onClosed });

    /// <summary>Switches the receiver on; where there is none, the player can say where he is.</summary>
    public static async Task<bool> SwitchReceiverOnAsync()
    {
        if (Location.IsFullMap || NativePlugin.GetStatus() == LocationServiceStatus.Running || await NativePlugin.RequestGPSAndWaitAsync())
            return true;
        await WindowManager.S.PushModalWindowAsync<PlaceWindow>();
        return false;
    }

    private static async Task ProposeReceiverAsync(MetricaKey? switchedOn)
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.dlgGPSDisabledTitle, LocKeys.dlgGPSDisabledText, LocKeys.dlgGPSDisabledCancel, LocKeys.dlgGPSDisabledEnableGPS);
        if (answer != DialogResultType.SecondButton || !await SwitchReceiverOnAsync())
            return;
        Track(switchedOn);
        ReadPermissionAgain();
    }

    /// <summary>As soon as the device knows its place, the player goes there.</summary>
    private static void ReadPermissionAgain()
    {
        ClientSettings.ShouldSetGPSPosition.Value = true;
        Location.UpdateGPSPermissionState();
    }

    private static void Track(MetricaKey? key)
    {
        if (key is { } known)
            AnalyticsController.TrackEvent(known);
    }
}
