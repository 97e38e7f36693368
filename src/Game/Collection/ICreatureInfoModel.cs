using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>What the windows about a creature show of it: the player's own one, or one of a battle.</summary>
public interface ICreatureInfoModel
{
    CreatureData Data { get; }

    CreatureStarRatingPresetsSettings StarRatingPresets { get; }

    CreatureParams? Params { get; }

    int CreatureLevel { get; }

    int CreatureStars { get; }

    /// <summary>The player's level from which on he can have it.</summary>
    int NeedLevel { get; }

    int CollectedCount { get; }

    /// <summary>Leads to catching it automatically.</summary>
    int CaughtByHandCount { get; }

    int NextLevelCount { get; }

    /// <summary>The windows may offer to upgrade it.</summary>
    bool EnableUpgrades { get; }

    int BattlePower { get; }

    CreatureCollectionState CollectionState { get; }

    bool CanUpgradeAnyAbilityNow { get; }

    bool CanIncreaseStarRating { get; }

    bool HasAbility(CreatureAbilityType t);

    CreatureAbilityInfo? GetAbility(CreatureAbilityType t);

    AbilityUpgradeStatus CheckAbilityUpgrade(CreatureAbilityType type);

    /// <summary>The profile has changed.</summary>
    void AfterProfileUpdated();

    Task<bool> UpgradeAbilityAsync(CreatureAbilityType t);

    /// <summary>None when the rules refuse.</summary>
    Task<UpgradeCreatureRes?> UpgradeCreatureAsync();

    CreatureUpgradeStatus CheckCreatureUpgrade(out ResourceType priceType, out int price);
}
