using LibCore.Running;

namespace OrvikClient.Platform;

/// <summary>
/// Whom the player's device knows him as. Where there is no such service, as on a desktop, everybody is a stranger and every answer is no.
/// </summary>
public static class PlatformServicesController
{
    private static readonly PerGame<Slot> Own = new(() => new Slot());

    /// <summary>Set at the start on devices that have one.</summary>
    public static IPlatformService? PlatformService
    {
        get => Own.Value.Service;
        set => Own.Value.Service = value;
    }

    public static bool IsAuthenticated() => PlatformService?.IsAuthenticated() == true;

    public static void SignIn(Action<bool>? callback)
    {
        if (PlatformService is { } service)
            service.SignIn(callback);
        else
            callback?.Invoke(false);
    }

    public static bool CanSignOut() => PlatformService?.CanSignOut() == true;

    public static bool SignOut() => PlatformService?.SignOut() == true;

    public static string GetAccountID() => PlatformService?.GetAccountID() ?? "";

    public static string GetUserName() => PlatformService?.GetUserName() ?? "";

    public static void ReportAchievementProgress(string achievementID, double progress, Action<bool>? callback)
    {
        if (achievementID.Length > 0 && IsAuthenticated())
            PlatformService!.ReportAchievementProgress(achievementID, progress, callback);
        else
            callback?.Invoke(false);
    }

    public static void ReportLeaderboardScore(long score, string leaderboardID, Action<bool>? callback)
    {
        if (leaderboardID.Length > 0 && IsAuthenticated())
            PlatformService!.ReportLeaderboardScore(score, leaderboardID, callback);
        else
            callback?.Invoke(false);
    }

    /// <param name="host">Lives as long as the answer is wanted.</param>
    /// <param name="callback">Gets the picture, or none.</param>
    public static void DownloadPlayerAvatar(Component host, Action<Texture?>? callback)
    {
        if (IsAuthenticated())
            PlatformService!.DownloadPlayerAvatar(host, callback);
        else
            callback?.Invoke(null);
    }

    private sealed class Slot
    {
        public IPlatformService? Service { get; set; }
    }
}
