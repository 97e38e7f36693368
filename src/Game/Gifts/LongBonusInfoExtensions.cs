using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>The long bonus as the player sees it.</summary>
internal static class LongBonusInfoExtensions
{
    /// <summary>The bonus that runs, or else is on offer; none when there is neither.</summary>
    public static LongBonusInfo? Find(out bool isRunning)
    {
        isRunning = false;
        long now = GameplayTime.UtcTicks;
        if (!StaticData.S.Settings.LongBonusesSettings.AvailableToPlayer || !ClientProfile.S.Tutorial.IsTutorialCompleted || ClientProfile.S.Items.LongBonus is not { } bonus)
            return null;
        isRunning = bonus.IsBonusActive(now);
        return isRunning || bonus.IsVisible(now) ? bonus : null;
    }

    /// <summary>What is left of a running one: time, or a number of catches.</summary>
    public static string FormatLeft(this LongBonusInfo bonus, int catchesUnderWay = 0) => bonus.LongBonusType == LongBonusType.DoubleCatchingReward
        ? $"{bonus.ActivityCounter - catchesUnderWay}"
        : FormatUtils.FormatTimerMMSS((float)GameplayTime.SecondsUntil(bonus.ActivationTimeUTC + bonus.ActivityCounter * TimeSpan.TicksPerSecond));
}
