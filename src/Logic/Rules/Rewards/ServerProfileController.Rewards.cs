using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<bool> ApplyBonusRewardsAsync(RewardList rewards, bool useVideo)
    {
        // A long bonus that runs was watched for already.
        var changes = useVideo && rewards.RewardSourceType == RewardSourceType.Catched ? TryUseLongBonusForCatchingAsync() : ProfileUpdateFlags.None;
        if (useVideo && changes == ProfileUpdateFlags.None && !TryUseRewardedVideo())
            return false;

        changes |= ProfileUpdateFlags.Progress | ApplyRewardsLogic(rewards);
        await SaveAndSendProfileChangesAsync(changes);
        await CheckLevelUpAsync(rewards);
        return true;
    }

    public async Task ChangeResourcesAsync(ChangeResourcesReq msg)
    {
        var rewards = new RewardList(RewardSourceType.AutoRestore);
        foreach (var change in msg.Changes)
        {
            if (change.LastRestoreTimeUTC != null)
                ServerProfile.S.Progress.SetLastRestoreTimeUTC(change.Type, change.LastRestoreTimeUTC);
            if (change.Delta != 0)
                rewards.Rewards.Add(new RewardInfo { Type = change.Type.ToRewardType(), Amount = change.Delta });
        }

        await SaveAndSendProfileChangesAsync(ApplyRewardsLogic(rewards));
    }

    /// <summary>Grants the rewards. The caller marks the profile unsaved, announces the parts and then checks the level.</summary>
    internal ProfileUpdateFlags ApplyRewardsLogic(RewardList? rewards)
    {
        var changes = ProfileUpdateFlags.None;
        foreach (var reward in rewards?.Rewards ?? [])
        {
            if (reward.Type.TryToResourceData(out var resource))
                changes |= ApplyResource(resource, reward.Amount, rewards!.RewardSourceType.IsRewardLimited());
            else if (reward.Type == RewardType.Creature)
                changes |= ApplyCreature(reward);
            else
                Log.LogError($"Unsupported reward type {reward.Type}");
        }

        return changes;
    }

    /// <summary>What a new player starts with.</summary>
    internal void ApplyBaseLevelRewards() =>
        ApplyRewardsLogic(GenerateRewards(StaticData.S.PlayerLevels[0].Rewards, RewardSourceType.None));

    private static ProfileUpdateFlags ApplyResource(ResourceData resource, int delta, bool isLimited)
    {
        if (delta > 0 && isLimited && resource.MaxAmount >= 1)
            delta = Math.Min(delta, Math.Max(0, resource.MaxAmount - ServerProfile.S.GetResource(resource.Type)));
        if (delta == 0)
            return ProfileUpdateFlags.None;
        ServerProfile.S.ChangeResource(resource.Type, delta);
        return ProfileUpdateFlags.Progress;
    }

    /// <summary>No list means that anything fits.</summary>
    private static bool CheckCondition<T>(T[]? entitiesArray, T entity) => entitiesArray.IsEmpty() || entitiesArray.Contains(entity);

    private ProfileUpdateFlags ApplyCreature(RewardInfo reward)
    {
        if (!StaticData.S.Creatures.TryGetValue(reward.DataRef, out var species))
            return Refuse<ProfileUpdateFlags>($"Cannot find creature data for #{reward.DataRef}");
        var changes = ProfileUpdateFlags.Collection | CountNewSpecies(species);
        AddCreatureToCollectionAsync(species, reward.Amount, isCaughtByHand: false).RunInParrallel(configureAwait: true);
        return changes;
    }

    private RewardList GenerateRewards(RewardDataList? data, RewardSourceType source) => new(source, DrawRewards(data));

    private List<RewardInfo> DrawRewards(RewardDataList? data)
    {
        var drawn = new List<RewardInfo>(8);
        gameplayLogic.GenerateRewards(data, rnd, drawn);
        return drawn;
    }

    /// <summary>By how much finds and catches are raised now: VIP mode doubles them; without it an amulet of wealth gives one of its uses.</summary>
    private async Task<float> UseRewardsMultiplierAsync()
    {
        if (IsVIPModeActive())
            return 2;
        return GetActiveAmuletOfWealthData() is { } amulet
            && await ReduceConsumableItemActivationsCountAsync(ConsumableItemType.CatchIncreasedRewards)
            ? amulet.RewardsMultiplier
            : 1;
    }

    private static RewardList MultiplyRewards(List<RewardInfo> drawn, RewardSourceType source, float multiplier)
    {
        if (multiplier > 1)
            drawn.ForEach(x => x.Amount = MathEx.RoundToInt(multiplier * x.Amount));
        return new RewardList(source, drawn) { RewardsIncreaseMultiplier = multiplier };
    }
}
