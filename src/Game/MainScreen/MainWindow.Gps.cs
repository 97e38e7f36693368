using OrvikClient.App;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <content>Whether the player walks by tapping or is where his device is, and what that needs.</content>
public sealed partial class MainWindow
{
    private readonly Control btGpsLink;
    private readonly SceneObject gpsLinkNoPermissions;
    private readonly SceneObject gpsLinkOff;
    private readonly SceneObject gpsLinkOn;
    private readonly SceneObject btGpsNotFound;

    private static MapLocationController Location => MapLocationController.S;

    public void OnGPSLinkClick() => ToggleGPSLocationModeAsync().RunInParrallel(configureAwait: true);

    public void OnGPSNotFoundClick()
    {
        if (Location.IsNoGPSMap)
            SolveAsync().RunInParrallel(configureAwait: true);
    }

    private async Task SolveAsync()
    {
        await LocationDialogs.SolveAsync();
        UpdateGPSButtons();
    }

    private async Task ToggleGPSLocationModeAsync()
    {
        if (!LocationDialogs.IsGranted)
        {
            await LocationDialogs.ShowNoPermissionsAsync(agreed => ProcessNoGPSPermissionsWindowClosure(agreed).RunInParrallel(configureAwait: true));
            return;
        }

        bool wasOn = Location.IsGPSLocationMode;
        if (!wasOn && !await LocationDialogs.SwitchReceiverOnAsync())
            return;
        AnalyticsController.TrackEvent(MetricaKeys.GPSModeWindowOpen);
        var answer = wasOn
            ? await DialogOverlay.S.ShowModalDialogAsync(
                LocKeys.dlgGPSLocationModeDeactivationPropositionTitle,
                LocKeys.dlgGPSLocationModeDeactivationPropositionText,
                LocKeys.dlgGPSLocationModeDeactivationPropositionBtCancel,
                LocKeys.dlgGPSLocationModeDeactivationPropositionBtEnable)
            : await DialogOverlay.S.ShowModalDialogAsync(
                LocKeys.dlgGPSLocationModeActivationPropositionTitle,
                LocKeys.dlgGPSLocationModeActivationPropositionText,
                LocKeys.dlgGPSLocationModeActivationPropositionBtCancel,
                LocKeys.dlgGPSLocationModeActivationPropositionBtEnable);
        if (answer == DialogResultType.SecondButton)
        {
            if (!wasOn && !await AskForPermissionAgainAsync())
                return;
            Location.IsGPSLocationMode = !wasOn;
            AnalyticsController.TrackEvent(Location.IsGPSLocationMode ? MetricaKeys.GPSModeGPS : MetricaKeys.GPSModeFree);
        }

        UpdateGPSButtons();
    }

    /// <summary>The player may have taken the permission back meanwhile. False when he can't be asked any more.</summary>
    private static async Task<bool> AskForPermissionAgainAsync()
    {
        Location.UpdateGPSPermissionState();
        if (Location.GPSPermissionStatus is not (PermissionResultType.PERMISSION_GRANTED or PermissionResultType.PERMISSION_DENIED))
        {
            await LocationDialogs.ShowNoPermissionsAsync();
            return false;
        }

        if (!LocationDialogs.IsGranted)
            await LocationDialogs.RequestPermissionAsync();
        return true;
    }

    private async Task ProcessNoGPSPermissionsWindowClosure(bool result)
    {
        if (!result)
            return;
        ClientSettings.IsGPSLocationMode.Value = false;
        await LocationDialogs.RequestPermissionAsync();
        UpdateGPSButtons();
    }

    /// <summary>The tools at the edges: during the first steps most of them are hidden.</summary>
    private void UpdateGPSStatusView()
    {
        bool isFree = MapLocationController.S is { Mode: not MapGameMode.Tutorial };
        icons.Show(isFree);
        pTop100.SetActive(isFree);
        btInventory.Owner.SetActive(TutorialManager.TutorialCompleted);
        consumableItemIconsController.Owner.SetActive(isFree);
        searchCreature.EnableContent(isFree);
        if (isFree)
        {
            UpdateGPSButtons();
            consumableItemIconsController.UpdateItems();
        }
        else
        {
            btGpsLink.Owner.SetActive(false);
            btGpsNotFound.SetActive(false);
        }
    }

    private void UpdateGPSButtons()
    {
        bool isGround = Location.MapLayer != MapLayerType.StoneWorld;
        btGpsLink.Owner.SetActive(isGround);
        btGpsNotFound.SetActive(isGround && Location is { IsGPSLocationMode: true, IsNoGPSMap: true });
        gpsLinkNoPermissions.SetActive(!LocationDialogs.IsGranted);
        gpsLinkOff.SetActive(LocationDialogs.IsGranted && !Location.IsGPSLocationMode);
        gpsLinkOn.SetActive(LocationDialogs.IsGranted && Location.IsGPSLocationMode);
    }

    private void FollowLocation()
    {
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapModeChanged += S_OnMapModeChanged;
        location.OnGPSStateChanged += S_OnGPSStateChanged;
        location.OnGPSPermissionChanged += UpdateGPSStatusView;
        location.OnDistanceFromInitialGPSPositionChanged += S_OnDistanceChanged;
        location.OnActualPositionChanged += S_OnPositionChanged;
        location.OnInitialPositionChanged += S_OnPositionChanged;
        location.OnGPSLocationModeChanged += UpdateGoToStartPoint;
    }

    private void UnfollowLocation()
    {
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapModeChanged -= S_OnMapModeChanged;
        location.OnGPSStateChanged -= S_OnGPSStateChanged;
        location.OnGPSPermissionChanged -= UpdateGPSStatusView;
        location.OnDistanceFromInitialGPSPositionChanged -= S_OnDistanceChanged;
        location.OnActualPositionChanged -= S_OnPositionChanged;
        location.OnInitialPositionChanged -= S_OnPositionChanged;
        location.OnGPSLocationModeChanged -= UpdateGoToStartPoint;
    }

    private void S_OnMapModeChanged(MapGameMode mode) => UpdateGPSStatusView();

    private void S_OnGPSStateChanged(LocationManager.ServiceStatus status) => UpdateGPSStatusView();

    private void S_OnDistanceChanged(float distance)
    {
        if (Location.IsFullMap)
            UpdateGPSButtons();
    }

    private void S_OnPositionChanged(Coordinates? position) => UpdateGoToStartPoint();
}
