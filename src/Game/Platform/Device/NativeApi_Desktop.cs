using LibCore.Files;
using LibCore.Running;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>A desktop computer: it allows everything, and its position receiver is a <see cref="LocationReceiver"/>.</summary>
internal sealed class NativeApi_Desktop : INativeApi
{
    /// <summary>Whoever gets further between two fixes did not walk there: nothing is smoothed over such a leap.</summary>
    private const double MaxFilterDistanceSq = 150 * 150;

    private readonly KalmanLatLong filter = new(2);
    private readonly NoticePlanner notices = new();
    private float minUpdateDistanceSq;
    private float updatePeriodSec;
    private double nextUpdateTime;
    private LocationData? lastData;

    private static Engine Engine => Engine.Current;

    public LocationData GetLastData()
    {
        if (!LocationReceiver.S.IsOn || Engine.Frame.RealTime < nextUpdateTime)
            return lastData ?? default;
        var fix = ReadReceiver();
        long milliseconds = (long)(fix.timestamp * 1000);
        double? moved = lastData is { } last
            ? GeoTypesExtensions.DistanceSq(last.latitude, last.longitude, fix.latitude, fix.longitude)
            : null;
        if (moved is null or > MaxFilterDistanceSq)
        {
            filter.SetState(fix.latitude, fix.longitude, fix.horizontalAccuracy, milliseconds);
        }
        else
        {
            filter.Process(fix.latitude, fix.longitude, fix.horizontalAccuracy, milliseconds);
            fix = fix with { latitude = filter.lat, longitude = filter.lng };
        }

        if (moved == null || moved >= minUpdateDistanceSq)
            lastData = fix;
        nextUpdateTime = Engine.Frame.RealTime + updatePeriodSec;
        return lastData ?? default;
    }

    public LocationServiceStatus GetStatus() => LocationReceiver.S.IsOn ? LocationServiceStatus.Running : LocationServiceStatus.Stopped;

    public Dictionary<PermissionType, PermissionResultType> GetAllowedPermissions(params PermissionType[] required) =>
        required.Distinct().ToDictionary(x => x, _ => PermissionResultType.PERMISSION_GRANTED);

    public Task RequestPermissionsAndWaitAsync(PermissionType[] required, CancellationToken ct) => Task.CompletedTask;

    /// <summary>Nobody can switch on what isn't there.</summary>
    public Task<bool> RequestGPSAndWaitAsync(CancellationToken ct) => Task.FromResult(LocationReceiver.S.IsOn);

    public void StartLocationService(float desiredAccuracy, float updateDistance, float pollPeriodSec, string? providerName) =>
        (minUpdateDistanceSq, updatePeriodSec) = (updateDistance * updateDistance, pollPeriodSec);

    public void SetNotificationsLimit(int limit) => notices.Limit = limit;

    public void CancelAllNotifications() => notices.CancelAll();

    public void ScheduleNotification(string title, string message, int delayInSeconds) => notices.Schedule(title, message, delayInSeconds);

    public bool IsNetworkAvailable() => true;

    /// <summary>The picture joins the player's other pictures.</summary>
    public string RegisterScreenshotInGallery(string fileName)
    {
        string pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
        string folder = Path.Combine(pictures, Product.Settings.Name);
        Directory.CreateDirectory(folder);
        SafeFile.Write(Path.Combine(folder, Path.GetFileName(fileName)), File.ReadAllBytes(Path.Combine(Engine.DataFolder, fileName)));
        return folder;
    }

    public bool OpenLocalFile(string fileName) => Engine.Host.OpenFile(fileName);

    public void OpenAppPermissionSettings()
    {
        // Nothing is forbidden, so there is nothing to set.
    }

    public void OpenNativeLocationSettings()
    {
        // The receiver is switched on where the game asks for it.
    }

    public void OpenNativeStorePage()
    {
        if (Product.Page is { Length: > 0 } page)
            Engine.Host.OpenUrlAsync(page).RunInParrallel(configureAwait: true);
    }

    private static LocationData ReadReceiver()
    {
        var receiver = LocationReceiver.S;
        double seconds = MainThread.Current.Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0;
        return new LocationData(receiver.Position.Latitude, receiver.Position.Longitude, 0, receiver.Accuracy, seconds);
    }
}
