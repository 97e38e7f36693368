using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<bool> ApplyBonusRewardsAsync(RewardList rewards, bool useVideo) => throw new NotImplementedException();

    public Task ChangeResourcesAsync(ChangeResourcesReq msg) => throw new NotImplementedException();

    /// <summary>Grants the rewards. The caller marks the profile unsaved, announces the parts and, after experience, checks the level.</summary>
    internal ProfileUpdateFlags ApplyRewardsLogic(RewardList? rewards) => throw new NotImplementedException();

    /// <summary>Raises the player's level as far as the experience goes.</summary>
    internal Task CheckLevelUpAsync() => throw new NotImplementedException();

    /// <summary>What a new player starts with.</summary>
    internal void ApplyBaseLevelRewards() => throw new NotImplementedException();

    /// <summary>Draws a list of possible rewards.</summary>
    private RewardList GenerateRewards(RewardDataList? data, RewardSourceType source) => throw new NotImplementedException();

    /// <summary>No list means that anything fits.</summary>
    private static bool CheckCondition<T>(T[]? entitiesArray, T entity) => throw new NotImplementedException();
}
