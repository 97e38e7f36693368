using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Raises a creature by a level, or a newly collected one to its species' base level; nothing when that cannot be.</summary>
    Task<UpgradeCreatureRes?> UpgradeCreatureAsync(long dataRef, bool wasCollected);

    Task<bool> IncreaseCreatureStarRating(long creatureDataRef);

    /// <summary>Gives one spare creature away for items; nothing when that cannot be.</summary>
    Task<RewardList?> ExchangeCreatureForItems(long creatureDataRef);

    Task<bool> UpgradeCreatureAbilityAsync(long creatureDataRef, CreatureAbilityType type);

    /// <summary>Remembers that the player has seen the species.</summary>
    Task ViewCreatureAsync(long dataRef);
}
