/*
 * Hands out the daily bonus and the daily gold of VIP mode, and clears a retired currency from the
 * profile. Both bonuses check the times kept in ServerProfile.S.Progress, move them on and only
 * then grant, so a repeated call finds the bonus taken. The daily bonus goes by calendar days, the
 * VIP gold by 24 hours since the last claim.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public bool IsDailyBonusReady()
    {
        var progress = ServerProfile.S.Progress;
        // Compares UTC dates, not hours: a bonus taken at 23:50 is ready again at 00:10. The first
        // test covers a profile without any bonus yet and keeps a negative tick count there from
        // reaching the DateTime constructor, which would throw.
        return progress is { LastDailyBonusUTC: <= 0, NextDailyBonusIndex: 0 }
            || (GameplayTime.UtcNow.Date - new DateTime(progress.LastDailyBonusUTC).Date).Days > 0;
    }

    public async Task<DailyBonusRes?> TryGetDailyBonusAsync(bool allowVIPModeBonus)
    {
        if (!IsDailyBonusReady())
            return null;

        var progress = ServerProfile.S.Progress;
        var table = StaticData.S.DailyBonuses;
        var settings = StaticData.S.Settings;
        int expected = settings.DailyBonusRewardCirclesAmount * settings.DailyBonusRewardsAmountInOneCircle;
        if (table.Length < expected)
            Log.LogError($"Error! Daily bonus data is not correct! Reward data by days is not enough: {table.Length} != {expected}");
        // A saved index of 30 in a table of 28 becomes 27, and the next one wraps to 0. The table
        // needs at least one entry, as Clamp throws when the upper bound is -1.
        int index = Math.Clamp(progress.NextDailyBonusIndex, 0, table.Length - 1);
        var data = table[index];
        if (!data.AvailableToPlayer)
            Log.LogError("Error! Daily bonus data is not available! Check the settings");

        progress.NextDailyBonusIndex = (index + 1) % table.Length;
        progress.LastDailyBonusUTC = GameplayTime.UtcTicks;
        // Either item may be null, and OfType drops the nulls.
        RewardInfo?[] items = [data.Item, allowVIPModeBonus ? data.VIPItem : null];
        var rewards = new RewardList(RewardSourceType.DailyBonus, items.OfType<RewardInfo>());
        await GrantAsync(rewards, ProfileUpdateFlags.Items);
        return new DailyBonusRes
        {
            DataRef = data.DataId,
            Reward = rewards,
            LastDailyBonusUTC = progress.LastDailyBonusUTC,
            NextDailyBonusIndex = progress.NextDailyBonusIndex,
        };
    }

    public async Task<VIPModeDailyBonusRes?> GetActiveVIPModeDailyRewardAsync()
    {
        var progress = ServerProfile.S.Progress;
        if (!IsVIPModeActive() || GameplayTime.UtcTicks < progress.VIPModeNextBonusUTC)
            return null;

        // Counted from this claim and not from the time it was due, so a claim 3 hours late moves
        // the following ones 3 hours later.
        progress.VIPModeNextBonusUTC = GameplayTime.UtcTicks + TimeSpan.TicksPerDay;
        var gold = new RewardInfo { Type = RewardType.HardCurrency, Amount = StaticData.S.Settings.VIPModeDailyGoldRewardAmount };
        var rewards = new RewardList(RewardSourceType.VIPModeDailyReward, gold);
        await GrantAsync(rewards, ProfileUpdateFlags.Items);
        return new VIPModeDailyBonusRes { Reward = rewards, VIPModeNextBonusUTC = progress.VIPModeNextBonusUTC };
    }

    /// <summary>Takes a retired currency away; what no player could hold of it becomes stone energy.</summary>
    internal static bool ConvertMagicCrystalsToStoneEnergy()
    {
        var profile = ServerProfile.S;
        int crystals = profile.GetResource(ResourceType.MagicCrystals);
        if (crystals < 1)
            return false;
        // With a maximum of 100 and 130 held, 30 become stone energy and all 130 are removed; with
        // 100 or fewer nothing is converted.
        if (StaticData.S.Resources.TryGetValue(ResourceType.MagicCrystals, out var data) && crystals > data.MaxAmount)
            profile.ChangeResource(ResourceType.StoneEnergy, crystals - data.MaxAmount);
        profile.ChangeResource(ResourceType.MagicCrystals, -crystals);
        return true;
    }

    private static bool IsVIPModeActive() => ServerProfile.S.Items.FindVip(GameplayTime.UtcTicks) != null;
}
