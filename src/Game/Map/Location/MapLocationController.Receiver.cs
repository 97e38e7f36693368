using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <content>The device's position receiver: whether it may be asked, what it says, and whether the player follows it.</content>
public sealed partial class MapLocationController
{
    private static readonly PerGame<bool> GpsSignalReported = new(() => false);

    /// <summary>What a developer has said last; none while the device is asked.</summary>
    private static readonly PerGame<LocationManager.ServiceStatus?> DebugStatus = new(() => null);

    private bool setGPSPositionWhenItBecomesAvailable;
    private PermissionResultType gpsPermissionStatus = PermissionResultType.PERMISSION_DENIED;

    public LocationManager.ServiceStatus GPSStatus { get; private set; }

    public float DistanceFromInitialGPSPosition { get; private set; }

    public bool UseLocationServices => locationManager.useLocationServices;

    public bool CanUseGPSPosition => locationManager.ActualGPSPosition != null;

    /// <summary>The player is where the device is; else he walks by tapping, as always in the stone world.</summary>
    public bool IsGPSLocationMode
    {
        get => ClientSettings.IsGPSLocationMode.Value && mapLayer != MapLayerType.StoneWorld;
        set
        {
            if (ClientSettings.IsGPSLocationMode.Value == value)
                return;
            ClientSettings.IsGPSLocationMode.Value = value;
            locationManager.LocationUpdateEnabled = value;
            if (value)
            {
                RestartMoving();
                if (IsGranted)
                    SetGPSPosition();
            }

            OnGPSLocationModeChanged.TellEach();
        }
    }

    public PermissionResultType GPSPermissionStatus
    {
        get => gpsPermissionStatus;
        set
        {
            if (gpsPermissionStatus == value)
                return;
            gpsPermissionStatus = value;
            if (IsGranted && ClientSettings.ShouldSetGPSPosition.Value && !SetGPSPosition())
            {
                ClientSettings.ShouldSetGPSPosition.Value = false;
                setGPSPositionWhenItBecomesAvailable = true;
            }

            UpdateMapMode();
            OnGPSPermissionChanged.TellEach();
        }
    }

    private bool IsGranted => gpsPermissionStatus == PermissionResultType.PERMISSION_GRANTED;

    public static PermissionResultType GetGPSPermissionsStatus() =>
        NativePlugin.GetAllowedPermissions(PermissionType.ACCESS_FINE_LOCATION, PermissionType.ACCESS_COARSE_LOCATION)
            .ContainsValue(PermissionResultType.PERMISSION_GRANTED)
            ? PermissionResultType.PERMISSION_GRANTED
            : PermissionResultType.PERMISSION_DENIED;

    /// <summary>The player may have been asked meanwhile.</summary>
    public void UpdateGPSPermissionState() => GPSPermissionStatus = GetGPSPermissionsStatus();

    /// <summary>Takes the player to where the device is; false while nobody knows.</summary>
    public bool SetGPSPosition()
    {
        if (locationManager.ActualGPSPosition is not { } here)
            return false;
        locationManager.InitialGPSPosition = here;
        LastKnownInitialPosition = here;
        ProcessInitialPositionChange(here);
        RestartMoving();
        return true;
    }

    public void RecalculateDistanceFromInitialGPSPosition()
    {
        if (locationManager is not { InitialGPSPosition: { } start, ActualGPSPosition: { } here })
            return;
        DistanceFromInitialGPSPosition = start.DistanceFromPoint(here);
        OnDistanceFromInitialGPSPositionChanged?.Invoke(DistanceFromInitialGPSPosition);
    }

    /// <summary>The receiver is as a developer says, and the device isn't asked any more.</summary>
    public void Debug_SetStatus(LocationManager.ServiceStatus serviceStatus)
    {
        DebugStatus.Value = serviceStatus;
        locationManager.useLocationServices = false;
        LocationManager_OnGPSStateChanged(serviceStatus);
    }

    private void FollowReceiver() => locationManager.LocationUpdateEnabled = IsGPSLocationMode;

    private void LocationManager_OnLocationChanged(Coordinates? c)
    {
        if (c != null && LocationUpdateEnabled && IsGPSLocationMode)
            UpdateLocation(c, MovementType.Normal, false);
    }

    private void LocationManager_OnOriginSet(Coordinates? c)
    {
        Log.Log("OnOriginSet");
        prevUpdatePos = null;
        LocationManager_OnLocationChanged(c);
    }

    private void LocationManager_OnGPSStateChanged(LocationManager.ServiceStatus state)
    {
        if (GPSStatus == state)
            return;
        Log.Log($"GPSStatus: {GPSStatus}->{state}");
        GPSStatus = state;
        OnGPSStateChanged.TellEach(state);
        if (state is LocationManager.ServiceStatus.Weak or LocationManager.ServiceStatus.Found)
        {
            if (!GpsSignalReported.Value)
                AnalyticsController.TrackEvent(MetricaKeys.gpsSignalFound);
            GpsSignalReported.Value = true;
            LocationManager_OnOriginSet(locationManager.currentLocation);
        }

        UpdateMapMode();
    }

    private void LocationManager_OnGPSPositionChanged(Coordinates? c) => RecalculateDistanceFromInitialGPSPosition();

    private void LocationManager_OnActualGPSPositionChanged(Coordinates? c)
    {
        if (setGPSPositionWhenItBecomesAvailable && SetGPSPosition())
            setGPSPositionWhenItBecomesAvailable = false;
        RecalculateDistanceFromInitialGPSPosition();
    }
}
