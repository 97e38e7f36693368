using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <content>A button that is there while the map should follow the device and can't.</content>
public sealed partial class SettingsWindow
{
    private readonly ButtonPlace btGPSStateButton;

    [NotCopied]
    private readonly OneAtATime locationQuestions = new();

    public void OnGPSStateButtonClick() => locationQuestions.RunAsync(ShowGPSSettingsWindowAsync).RunInParrallel(configureAwait: true);

    private async Task ShowGPSSettingsWindowAsync()
    {
        await LocationDialogs.SolveAsync(MetricaKeys.settingsWindowGPSPermissionsRequest, MetricaKeys.settingsWindowGPSEnablingRequest);
        UpdateGPSStateButton();
    }

    private void UpdateGPSStateButton()
    {
        bool isMissed = MapLocationController.S is { IsGPSLocationMode: true, IsNoGPSMap: true, MapLayer: not MapLayerType.StoneWorld } location
            && (!LocationDialogs.IsGranted || location.GPSStatus != LocationManager.ServiceStatus.Initializing);
        btGPSStateButton.Owner.SetActive(isMissed);
        if (isMissed)
            btGPSStateButton.Text = Localizer.Get(LocationDialogs.IsGranted ? LocKeys.settingsGPSStateDisabledGPS : LocKeys.settingsGPSStateNoPermissions);
    }

    private void FollowLocation()
    {
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapModeChanged += S_OnMapModeChanged;
        location.OnGPSStateChanged += S_OnGPSStateChanged;
        location.OnGPSPermissionChanged += UpdateGPSStateButton;
        location.OnGPSLocationModeChanged += UpdateGPSStateButton;
    }

    private void UnfollowLocation()
    {
        if (MapLocationController.S is not { } location)
            return;
        location.OnMapModeChanged -= S_OnMapModeChanged;
        location.OnGPSStateChanged -= S_OnGPSStateChanged;
        location.OnGPSPermissionChanged -= UpdateGPSStateButton;
        location.OnGPSLocationModeChanged -= UpdateGPSStateButton;
    }

    private void S_OnMapModeChanged(MapGameMode mode) => UpdateGPSStateButton();

    private void S_OnGPSStateChanged(LocationManager.ServiceStatus status) => UpdateGPSStateButton();
}
