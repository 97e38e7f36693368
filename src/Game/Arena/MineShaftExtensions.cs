using System.Globalization;
using OrvikClient.Data;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>What a mine shaft yields, as the player reads it.</summary>
public static class MineShaftExtensions
{
    /// <summary>What each period brings; only the first kind is shown.</summary>
    public static RewardData? GetReward(this MineShaftData data) => data.Rewards?.ItemsList.FirstOrDefault();

    public static int GetPeriodAmount(this MineShaftData data) => data.GetReward() is { } reward ? Server.S.Logic.DetermineCount(reward).min : 0;

    public static int GetTotalAmount(this MineShaftData data) =>
        data.MiningPeriodHours > 0 ? data.GetPeriodAmount() * (int)(data.MiningTimeDurationHours / data.MiningPeriodHours) : 0;

    /// <summary>How long it takes to find it: in hours, or in minutes when that is less than one.</summary>
    public static string FormatPeriod(this MineShaftData data, LocKey minutes, LocKey hours)
    {
        bool isShort = data.MiningPeriodHours < 1;
        double period = Math.Round(isShort ? data.MiningPeriodHours * 60 : data.MiningPeriodHours);
        return string.Create(CultureInfo.InvariantCulture, $"{period} {Localizer.Get(isShort ? minutes : hours)}");
    }

    /// <summary>What can be collected now, and what will come later.</summary>
    public static (int Ready, int ToCome) GetAmounts(this MapCapturedMineShaftState state, MineShaftData data, long now)
    {
        int ready = state.GetAvailableMiningPeriods(now, data), taken = state.GetObtainedMiningPeriods(now, data), amount = data.GetPeriodAmount();
        return (ready * amount, data.GetTotalAmount() - (ready + taken) * amount);
    }

    /// <summary>When the present period ends, or else all mining.</summary>
    public static long FindPeriodEnd(this MapCapturedMineShaftState state, MineShaftData data, long now)
    {
        long period = DataTime.Hours(data.MiningPeriodHours).Ticks, next = state.NextMiningPeriodUtc;
        if (next < now && period > 0)
            next += (now - next + period - 1) / period * period;
        return Math.Min(next, state.ExpirationTimeUtc);
    }

    /// <summary>Lets the player see what he has collected.</summary>
    public static void ShowCollected(RewardList rewards)
    {
        if (rewards.Rewards.FirstOrDefault() is not { } reward)
        {
            AnalyticsController.TrackEvent(MetricaKeys.mineShaftClaimedRewards);
            return;
        }

        foreach (var found in rewards.Rewards)
            TopPanelOverlay.S?.SpawnObtainedClickableItemIndicator(
                GlobalSettings.S.FindParameters(found.Type)?.defaultIcon, found.Amount, showBackground: true, isCurrency: false);
        AnalyticsController.TrackEvent(
            MetricaKeys.mineShaftClaimedRewards, new(MetricaKeys.type, reward.Type), new(MetricaKeys.amount, reward.Amount));
    }
}
