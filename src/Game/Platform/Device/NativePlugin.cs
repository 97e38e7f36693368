using LibCore.Running;

namespace OrvikClient.Platform;

/// <summary>The way to the device. Before <see cref="Init"/> it answers as a device that knows nothing and forbids nothing.</summary>
public static class NativePlugin
{
    private static readonly LogCat Log = new("Native");
    private static readonly PerGame<INativeApi?> Api = new(() => null);

    public static bool IsInitialized => Api.Value != null;

    public static void Init()
    {
        if (IsInitialized)
            return;
        Api.Value = new NativeApi_Desktop();
        Log.Log($"{Api.Value.GetType().Name} used");
    }

    public static LocationServiceStatus GetStatus() => Api.Value?.GetStatus() ?? LocationServiceStatus.Stopped;

    public static LocationData GetLastData() => Api.Value?.GetLastData() ?? default;

    public static Dictionary<PermissionType, PermissionResultType> GetAllowedPermissions(params PermissionType[] required) =>
        Find()?.GetAllowedPermissions(required) ?? required.Distinct().ToDictionary(x => x, _ => PermissionResultType.PERMISSION_GRANTED);

    public static Task RequestPermissionsAndWaitAsync(PermissionType[] required, CancellationToken ct = default) =>
        Find()?.RequestPermissionsAndWaitAsync(required, ct) ?? Task.CompletedTask;

    public static Task<bool> RequestGPSAndWaitAsync(CancellationToken ct = default) =>
        Find()?.RequestGPSAndWaitAsync(ct) ?? Task.FromResult(false);

    public static void StartLocationService(float desiredAccuracy, float updateDistance, float pollPeriodSec, string? providerName) =>
        Find()?.StartLocationService(desiredAccuracy, updateDistance, pollPeriodSec, providerName);

    public static void SetNotificationsLimit(int limit) => Api.Value?.SetNotificationsLimit(limit);

    public static void CancelAllNotifications() => Api.Value?.CancelAllNotifications();

    public static void ScheduleNotification(string title, string message, int delayInSeconds) => Api.Value?.ScheduleNotification(title, message, delayInSeconds);

    public static bool IsNetworkAvailable() => Find()?.IsNetworkAvailable() ?? false;

    public static void OpenNativeStorePage() => Find()?.OpenNativeStorePage();

    public static void OpenNativeLocationSettings() => Find()?.OpenNativeLocationSettings();

    public static void OpenAppPermissionSettings() => Find()?.OpenAppPermissionSettings();

    public static string? RegisterScreenshotInGallery(string fileName) => Find()?.RegisterScreenshotInGallery(fileName);

    public static bool OpenLocalFile(string fileName) => Find()?.OpenLocalFile(fileName) ?? false;

    private static INativeApi? Find()
    {
        if (!IsInitialized)
            Log.LogError("Not initialized!");
        return Api.Value;
    }
}
