using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Follows the device's position receiver.</summary>
public sealed class LocationManager : BaseLocationManager
{
    /// <summary>Units of the scene: whoever is suddenly further away did not walk there.</summary>
    private const float FarFromOrigin = 1000;

    private const string FusedProvider = "LocationManager_Fused";
    private const string ManualProvider = "LocationManager_Manual";

    private readonly float updateDistance = 5;
    private readonly float pollPeriodSec = 2;
    private readonly float updateEvery = 0.001f;
    private readonly MotionMode motionMode = MotionMode.GPS;
    private readonly DemoLocation demoLocation = DemoLocation.Custom;
    private readonly MotionPreset simulateMotion = MotionPreset.Run;
    private readonly bool useWsadInEditor = true;
    private readonly Node? avatar;

    /// <summary>The way that keys have made since the last step.</summary>
    private Vector3 demoVelocity;

    private bool gpsStarted;
    private float tempTime;

    public event Action<ServiceStatus>? OnGPSStateChanged;

    public event Action<Coordinates?>? OnInitialGPSPositionChanged;

    public event Action<Coordinates?>? OnActualGPSPositionChanged;

    public enum ServiceStatus
    {
        Disabled = 0,
        NoPermissions = 1,
        Initializing = 2,
        Weak = 3,
        Found = 4,
    }

    /// <summary>Without it a fixed place stands in for the receiver.</summary>
    public bool useLocationServices { get; set; } = true;

    public bool EnableGPSLocationPolling { get; set; } = true;

    /// <summary>Metres that the last fix may be off.</summary>
    public float LastAccuracy => NativePlugin.GetLastData().horizontalAccuracy;

    /// <summary>Where the receiver was when it was first found.</summary>
    public Coordinates? InitialGPSPosition
    {
        get => App.ClientSettings.InitialGPSPosition.Value;
        set
        {
            if (value == InitialGPSPosition)
                return;
            App.ClientSettings.InitialGPSPosition.Value = value;
            OnInitialGPSPositionChanged?.Invoke(value);
        }
    }

    public Coordinates? ActualGPSPosition
    {
        get => App.ClientSettings.ActualGPSPosition.Value;
        private set
        {
            if (value == ActualGPSPosition)
                return;
            App.ClientSettings.ActualGPSPosition.Value = value;
            if (InitialGPSPosition == null)
                InitialGPSPosition = value;
            OnActualGPSPositionChanged?.Invoke(value);
        }
    }

    /// <summary>Starts the receiver; once is enough.</summary>
    public void StartGPS()
    {
        if (gpsStarted)
            return;
        gpsStarted = true;
        if (motionMode != MotionMode.EngineRemote)
            useLocationServices = false;
        if (useLocationServices)
        {
            bool isFused = StaticData.S.RemoteGameData.Settings.GpsUseFusedProvider;
            NativePlugin.StartLocationService(desiredAccuracy, updateDistance, pollPeriodSec, isFused ? FusedProvider : ManualProvider);
        }
        else if (LocationUpdateEnabled)
        {
            LoadDemoLocation();
            OnGPSStateChanged?.Invoke(ServiceStatus.Found);
        }
    }

    /// <summary>Jumps to a place.</summary>
    public void SetLocation(Coordinates c)
    {
        SetOrigin(c);
        currentLocation = c;
    }

    public void DebugForceNewInitialGPSPosition(Coordinates c) => InitialGPSPosition = c;

    public void DebugMoveMeters(float dx, float dz)
    {
        if (currentLocation == null)
            return;
        if (dx != 0 || dz != 0)
        {
            currentLocation = Coordinates.convertVectorToCoordinates(currentLocation.convertCoordinateToVector(0) + new Vector3(dx, 0, dz));
            DoLocationChanged();
        }

        CheckMotionState(currentLocation);
    }

    protected override void OnUpdate()
    {
        if (!EnableGPSLocationPolling)
            return;
        if (!useLocationServices && useWsadInEditor && motionMode != MotionMode.Avatar)
            FollowKeys();
        tempTime += Frame.Delta;
        if (tempTime <= updateEvery)
            return;
        tempTime %= updateEvery;
        if (motionMode == MotionMode.Avatar)
            AvatarPositionCheck();
        else
            GPSLocationCheck();
    }

    /// <summary>Without a receiver W, A, S and D carry the device about, a unit at a time.</summary>
    private void FollowKeys()
    {
        if (demoLocation is DemoLocation.SearchMode or DemoLocation.NoGPSTest
            || WindowManager.IsPointerOverUIObject(hitOnlyFilter: true) == WindowManager.PointerOverUIResult.OnUI)
            return;
        float speed = simulateMotion switch { MotionPreset.Run => 0.8f, MotionPreset.Bike => 2, _ => 4 };
        var input = Engine.Input;
        demoVelocity += speed * Frame.Delta * new Vector3(Axis(Key.D) - Axis(Key.A), 0, Axis(Key.W) - Axis(Key.S));
        if (demoVelocity.Length() <= 1)
            return;
        DebugMoveMeters(demoVelocity.X, demoVelocity.Z);
        demoVelocity = Vector3.Zero;

        int Axis(Key key) => input.IsHeld(key) ? 1 : 0;
    }

    private void LoadDemoLocation()
    {
        currentLocation = demoLocation == DemoLocation.Custom ? worldOrigin : LocationEnums.GetCoordinates(demoLocation);
        if (currentLocation != null)
            SetOrigin(currentLocation);
    }

    private void AvatarPositionCheck()
    {
        if (!avatar.IsAlive() || worldOrigin == null)
            return;
        currentLocation = Coordinates.convertVectorToCoordinates(avatar.Position);
        DoLocationChanged();
    }

    private void GPSLocationCheck()
    {
        if (!useLocationServices)
            return;
        var service = NativePlugin.GetStatus();
        if (service != LocationServiceStatus.Running)
        {
            OnGPSStateChanged?.Invoke(service switch
            {
                LocationServiceStatus.Initializing => ServiceStatus.Initializing,
                LocationServiceStatus.Failed => ServiceStatus.NoPermissions,
                _ => ServiceStatus.Disabled,
            });
            return;
        }

        var data = NativePlugin.GetLastData();
        if (data.horizontalAccuracy >= minimalAccuracy)
            return;
        OnGPSStateChanged?.Invoke(data.horizontalAccuracy <= desiredAccuracy ? ServiceStatus.Found : ServiceStatus.Weak);
        if (data.IsDefault())
            return;
        var fix = new Coordinates(data.latitude, data.longitude, data.altitude, data.timestamp);
        ActualGPSPosition = fix;
        if (LocationUpdateEnabled)
            Follow(fix);
        CheckMotionState(fix);
    }

    private void Follow(Coordinates fix)
    {
        if (!IsOriginSet)
            SetOrigin(fix);
        if (currentLocation is { } known && (known.latitude, known.longitude) == (fix.latitude, fix.longitude))
            return;
        if (worldOrigin!.DistanceFromPoint(fix with { altitude = 0 }) > FarFromOrigin)
        {
            Log.Log("[LocationManager] too far from origin, reset.");
            SetOrigin(fix);
        }

        currentLocation = fix;
        DoLocationChanged();
    }
}
