using OrvikClient.Logic;
using OrvikClient.Shop;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <content>One notice for each of the next days, beginning tomorrow.</content>
public sealed partial class LocalNotificationsController
{
    private const int ScheduleDays = 14;
    private const int GatheringEventsMaxDays = 3;
    private const int AdsGiftMaxNotifingDays = 7;
    private const int HoursBeforeExpiredBonusAction = 6;

    private static readonly int[] AbsenceNotificationsDays = [1, 3, 7, 14];
    private static readonly DayOfWeek[] NotificationsDaysOfWeek = [DayOfWeek.Tuesday, DayOfWeek.Thursday, DayOfWeek.Saturday];

    /// <summary>Local hours between which a day's news are told.</summary>
    private readonly int notificationsFromHour = 6;

    private readonly int notificationsToHour = 23;
    private readonly int adsGiftFromHour = 18;

    private static bool IsPlaying => ClientProfile.S is { IsLoggedIn: true };

    private LocalNotification?[] PlanDays(DateTimeOffset now)
    {
        var plan = new LocalNotification?[ScheduleDays];
        List<GatheringEventData> events = IsPlaying ? [.. StaticData.S.GatheringEvents] : [];
        BonusPackData[] packs = IsPlaying ? [.. StaticData.S.RemoteGameData.BonusPacks.Where(x => BonusPacksConroller.IsOffered(x, GameplayTime.UtcTicks))] : [];
        for (int i = 0; i < ScheduleDays; i++)
        {
            var day = now.Date.AddDays(i + 1);
            if (AbsenceNotificationsDays.Contains(i))
                plan[i] ??= new LocalNotification(Localizer.Get(new LocKey($"LocalPushes/AbsencePush/{i}")), i * 24 * 60 * 60, NotificationPriority.Critical);
            if (i < GatheringEventsMaxDays && plan[i] is not { Priority: > NotificationPriority.Highest })
                PlanEvent(i, At(day, notificationsFromHour));
            foreach (var pack in packs)
                PlanPack(pack, i, day);
            if (i < AdsGiftMaxNotifingDays && NotificationsDaysOfWeek.Contains(day.DayOfWeek))
                plan[i] ??= Notice(LocKeys.localPushesAdsGiftPush, At(day, Engine.Luck.Next(adsGiftFromHour, notificationsToHour + 1)), NotificationPriority.Normal);
        }

        return plan;

        // Each event is told once, on the first morning that it is on.
        void PlanEvent(int i, DateTimeOffset morning)
        {
            if (events.Find(x => IsOn(x, morning)) is not { } found)
                return;
            events.Remove(found);
            plan[i] = Notice(LocKeys.localPushesGatheringEvent, morning, NotificationPriority.Highest, found.LocName);
        }

        // Some hours before it is over, or in the evening before when that is at night.
        void PlanPack(BonusPackData pack, int i, DateTime day)
        {
            var end = new DateTimeOffset(ClientProfile.S.Shop.GetItem(pack)!.ActivationTimeUTC + pack.ActiveTimeTicks, TimeSpan.Zero);
            if (TimeZoneInfo.ConvertTime(end, Clock.LocalTimeZone).Date != day)
                return;
            var reminder = end.AddHours(-HoursBeforeExpiredBonusAction);
            if (reminder < At(day, notificationsFromHour))
                (reminder, i) = (At(day.AddDays(-1), notificationsToHour), i - 1);
            else if (reminder > At(day, notificationsToHour))
                reminder = At(day, notificationsToHour);
            if (i >= 0 && plan[i] is not { Priority: > NotificationPriority.Hight })
                plan[i] = Notice(LocKeys.localPushesStarterPack, reminder, NotificationPriority.Hight, pack.GetTitle(Localizer.Lang));
        }

        LocalNotification Notice(LocKey text, DateTimeOffset time, NotificationPriority priority, string name = "") =>
            new(Localizer.Get(text, LocTag.Name.To(name)), (int)(time - now).TotalSeconds, priority);
    }

    private static bool IsOn(GatheringEventData data, DateTimeOffset time) =>
        StaticData.S.RemoteGameData.GameEvents.GetValueOrDefault(data.DataId) is { } info
        && time.UtcDateTime >= info.StartDateUtc && time.UtcDateTime <= info.StartDateUtc.AddHours(info.DurationHours);

    /// <summary>A local hour, also on days that are longer or shorter than others.</summary>
    private static DateTimeOffset At(DateTime day, int hour)
    {
        var local = day.AddHours(hour);
        return new DateTimeOffset(local, Clock.LocalTimeZone.GetUtcOffset(local));
    }
}
