namespace OrvikClient.Platform;

/// <summary>What the game asks of the device it runs on.</summary>
public interface INativeApi
{
    /// <summary>The last accepted fix; may be asked as often as one likes.</summary>
    LocationData GetLastData();

    LocationServiceStatus GetStatus();

    Dictionary<PermissionType, PermissionResultType> GetAllowedPermissions(params PermissionType[] required);

    /// <summary>Ends when the player has answered; <see cref="GetAllowedPermissions"/> tells how.</summary>
    Task RequestPermissionsAndWaitAsync(PermissionType[] required, CancellationToken ct);

    /// <summary>Asks the player to switch his receiver on; true when it is.</summary>
    Task<bool> RequestGPSAndWaitAsync(CancellationToken ct);

    /// <param name="desiredAccuracy">Metres.</param>
    /// <param name="updateDistance">Metres that a fix must lie from the last one to count.</param>
    /// <param name="pollPeriodSec">The receiver is asked no more often.</param>
    /// <param name="providerName">The receiver, where a device has several.</param>
    void StartLocationService(float desiredAccuracy, float updateDistance, float pollPeriodSec, string? providerName);

    /// <summary>No more notices than this are taken.</summary>
    void SetNotificationsLimit(int limit);

    /// <summary>Drops the notices that are still to come.</summary>
    void CancelAllNotifications();

    void ScheduleNotification(string title, string message, int delayInSeconds);

    bool IsNetworkAvailable();

    /// <param name="fileName">Inside the player's folder.</param>
    /// <returns>The folder where the player finds it.</returns>
    string RegisterScreenshotInGallery(string fileName);

    /// <summary>False when nothing on this computer can show it.</summary>
    bool OpenLocalFile(string fileName);

    void OpenAppPermissionSettings();

    void OpenNativeLocationSettings();

    void OpenNativeStorePage();
}
