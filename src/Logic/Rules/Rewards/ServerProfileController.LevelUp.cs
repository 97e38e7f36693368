using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private static readonly PlayerImprovementType[] LevelUpImprovements =
        [PlayerImprovementType.Damage, PlayerImprovementType.TimeSec, PlayerImprovementType.CatchDist];

    /// <summary>Raises the player's level as far as the experience goes. The rewards of a step may pay for the next one.</summary>
    internal async Task CheckLevelUpAsync()
    {
        while (StaticData.S.PlayerLevels.ElementAtOrDefault(ServerProfile.S.Progress.Level) is { } step
            && ServerProfile.S.GetResource(ResourceType.Exp) >= step.NeedExpTotal)
        {
            await RaiseLevelAsync(step);
        }
    }

    private static void ApplyPlayerImprovementLogic(PlayerLevelData step, PlayerImprovementType type)
    {
        var progress = ServerProfile.S.Progress;
        float[] upgrades = DatabaseArray<PlayerImprovementType>.FixSize(progress.Upgrades);
        upgrades[DatabaseArray<PlayerImprovementType>.ToArrayIndex(type)] += type switch
        {
            PlayerImprovementType.Damage => step.AddDamage,
            PlayerImprovementType.TimeSec => step.AddTimeSec,
            PlayerImprovementType.CatchDist => step.AddCatchDist,
            _ => step.AddChestDist,
        };
        progress.Upgrades = upgrades;
    }

    /// <summary>What follows on rewards that may have brought experience.</summary>
    private Task CheckLevelUpAsync(RewardList rewards) =>
        rewards.Rewards.Exists(x => x.Type == RewardType.Exp) ? CheckLevelUpAsync() : Task.CompletedTask;

    private async Task RaiseLevelAsync(PlayerLevelData step)
    {
        var profile = ServerProfile.S;
        int level = ++profile.Progress.Level;
        var rewards = GenerateRewards(step.Rewards, RewardSourceType.LevelUp);
        var changes = ApplyRewardsLogic(rewards);
        var improvement = LevelUpImprovements[rnd.Next(LevelUpImprovements.Length)];
        ApplyPlayerImprovementLogic(step, improvement);
        changes |= TryGenerateNewAdsPrize(false);
        if (Server.S.SystemData.CanShowCampaign(profile.Tutorial.IsTutorialCompleted, level)
            && profile.Campaign.Campaigns.IsEmpty()
            && UpdateProfileCampaigns(true))
        {
            changes |= ProfileUpdateFlags.Campaign;
        }

        profile.HasUnsavedChanges = true;
        await Server.S.QueueGameEventAsync(
            new PlayerLevelUpEvent { NewLevel = level, Rewards = rewards, PlayerImprovementType = improvement });
        await SendProfileChangesAsync(changes | ProfileUpdateFlags.Progress);
    }
}
