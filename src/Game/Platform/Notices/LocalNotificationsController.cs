using LibCore.Running;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>
/// Reminds the player of the game while it is minimised: now and then, and when his energy is full. Whatever is still to come is
/// dropped when he looks at it again, and nothing outlives the game.
/// </summary>
public sealed partial class LocalNotificationsController : Component
{
    private readonly bool enableAndroidNotifications = true;
    private readonly int notificationsLimit = 15;

    private static TimeProvider Clock => MainThread.Current.Time;

    protected override void OnPause(bool paused)
    {
        if (!enableAndroidNotifications)
            return;
        CancelAllNotifications();
        if (paused)
            ScheduleLocalNotifications();
    }

    protected override void OnDestroy() => CancelAllNotifications();

    private static void ScheduleNotification(string message, int delayInSeconds) =>
        NativePlugin.ScheduleNotification(Product.Settings.Name, message, delayInSeconds);

    private void CancelAllNotifications()
    {
        NativePlugin.SetNotificationsLimit(notificationsLimit);
        NativePlugin.CancelAllNotifications();
    }

    private void ScheduleLocalNotifications()
    {
        foreach (var notice in PlanDays(Clock.GetLocalNow()).OfType<LocalNotification>())
            ScheduleNotification(notice.Message, notice.DelayInSeconds);
        if (Client.S?.Profile.GetFullEnergyRestoreTimeSec() is { } seconds and >= 1)
            ScheduleNotification(Localizer.Get(LocKeys.localPushesEnergyRestorePush), seconds);
    }
}
