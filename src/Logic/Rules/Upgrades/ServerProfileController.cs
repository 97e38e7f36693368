/*
 * Declares the controller's calls for levels, stars, exchange, abilities and viewing. Each throws
 * NotImplementedException as soon as it is called; as none is async, the exception leaves the call
 * itself and does not arrive in a returned task.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<UpgradeCreatureRes?> UpgradeCreatureAsync(long dataRef, bool wasCollected) => throw new NotImplementedException();

    public Task<bool> IncreaseCreatureStarRating(long creatureDataRef) => throw new NotImplementedException();

    public Task<RewardList?> ExchangeCreatureForItems(long creatureDataRef) => throw new NotImplementedException();

    public Task<bool> UpgradeCreatureAbilityAsync(long creatureDataRef, CreatureAbilityType type) => throw new NotImplementedException();

    public Task ViewCreatureAsync(long dataRef) => throw new NotImplementedException();

    /// <summary>Lets every collected creature's basic ability follow its level; true when one has changed.</summary>
    internal static bool UpdateCreaturesBasicAbilities() => throw new NotImplementedException();
}
