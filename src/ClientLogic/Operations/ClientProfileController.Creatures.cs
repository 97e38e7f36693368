using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.Logic.AbilityUpgradeStatus;

namespace OrvikClient.Logic;

/// <summary>Levels, abilities and stars of the player's creatures.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Whether a creature can be raised by a level, and what that costs.</summary>
    public CreatureUpgradeStatus CheckCreatureUpgrade(long dataRef, out ResourceType currency, out int currencyCost)
    {
        currency = ResourceType.SoftCurrency;
        currencyCost = 0;
        if (GetCollected(dataRef) is not { } creature)
            return CreatureUpgradeStatus.CreatureNotCollected;
        if (!StaticData.S.Creatures.TryGetValue(dataRef, out var data))
        {
            Log.LogError($"Creature data #{dataRef} not found");
            return CreatureUpgradeStatus.UnspecifiedError;
        }

        if (!StaticData.S.CreatureLevels.IsValidIndex(creature.Level) || (data.NumUpgrades >= 1 && creature.Level >= data.NumUpgrades))
            return CreatureUpgradeStatus.AlreadyMaxLevel;
        if (creature.Level >= Player.Progress.Level)
            return CreatureUpgradeStatus.PlayerMaxLevel;

        var price = StaticData.S.CreatureLevels[creature.Level].GetUpgradeLevelData(data.Rarity)!;
        currency = price.MoneyType;
        currencyCost = price.Price;
        var status = CreatureUpgradeStatus.CanUpgrade;
        if (creature.Count < creature.CalcNextLevelCount(StaticData.S, data))
            status |= CreatureUpgradeStatus.NotEnoughCreaturesCount;
        if (Player.GetResource(currency) < currencyCost)
            status |= CreatureUpgradeStatus.NotEnoughCurrency;
        return status;
    }

    public AbilityUpgradeStatus CheckAbilityUpgrade(long dataRef, CreatureAbilityType type)
    {
        if (dataRef == 0)
            return new AbilityUpgradeStatus(ResultType.CreatureNotCollected);
        if (Player.Collection.GetCreature(dataRef) is not { } creature)
        {
            Log.LogError($"Creature #{dataRef} not found in profile");
            return new AbilityUpgradeStatus(ResultType.CreatureNotCollected);
        }

        if (creature.CollectionState != CreatureCollectionState.Collected)
            return new AbilityUpgradeStatus(ResultType.CreatureNotCollected);
        if (!StaticData.S.Creatures.TryGetValue(dataRef, out var data))
        {
            Log.LogError($"Creature data #{dataRef} not found");
            return new AbilityUpgradeStatus(ResultType.UnspecifiedError);
        }

        return CheckAbilityUpgrade(creature, data, type);
    }

    public AbilityUpgradeStatus CheckAbilityUpgrade(
        CollectedCreatureInfo? creatureInfo, CreatureData creatureData, CreatureAbilityType type)
    {
        if (creatureInfo is not { CollectionState: CreatureCollectionState.Collected })
            return new AbilityUpgradeStatus(ResultType.CreatureNotCollected);
        if (creatureData.GetAbility(type) is not { } ability)
            return new AbilityUpgradeStatus(ResultType.NoAbility);

        int level = creatureInfo.GetAbility(type)?.Level ?? ability.BaseLevel;
        var prices = ability.UpgradePrices?.ItemsList;
        if (prices != null ? level - 1 >= prices.Length : level >= creatureData.Damage.Length)
            return new AbilityUpgradeStatus(ResultType.AlreadyMaxLevel);

        var status = new AbilityUpgradeStatus
        {
            LevelRequired = level + ability.BaseLevel - 1,
            UpgradePriceLevel = prices.IsValidIndex(level - 1) ? prices[level - 1] : null,
        };
        status.Result = creatureInfo.Level < status.LevelRequired ? ResultType.CreatureLevelRequired : ResultType.CanUpgrade;
        if (!status.IsEnoughResources())
            status.Result |= ResultType.NotEnoughResources;
        return status;
    }

    /// <summary>The basic ability follows the creature's level by itself.</summary>
    public bool CanUpgradeAnyAbilityNow(long dataRef) =>
        GetCollected(dataRef) is { } creature && StaticData.S.Creatures.TryGetValue(dataRef, out var data)
            && (CheckAbilityUpgrade(creature, data, CreatureAbilityType.Additional).CanUpgrade
                || CheckAbilityUpgrade(creature, data, CreatureAbilityType.Ultimate).CanUpgrade);

    /// <summary>What the creature's next star takes and gives; nothing when it can't have one.</summary>
    public CreatureStarRatingPresetSettings? GetCreatureNextStarRatingPreset(long dataRef) =>
        GetCollected(dataRef) is { } creature && Player.Progress.Level >= creature.Level
            && creature.Stars < StaticData.S.Settings.MaxCreatureStars && StaticData.S.Creatures.TryGetValue(dataRef, out var data)
            ? StaticData.S.CreatureStarRatingPresetsSettings.PresetsMap
                .GetValueOrDefault(data.StarRatingPresetId)?.GetStarRatingSettings(creature.Stars + 1)
            : null;

    /// <summary>Whether the creature can have another star, resources aside.</summary>
    public bool AreConditionsToIncreaseCreatureStarRatingMet(long dataRef) => GetCreatureNextStarRatingPreset(dataRef) != null;

    public bool IsEnoughResourcesForStarRatingIncrease(long dataRef) =>
        GetCreatureNextStarRatingPreset(dataRef)?.RequiredItems.All(x => Player.GetResource(x.Type) >= x.Amount) ?? false;

    public async Task<UpgradeCreatureRes?> UpgradeCreatureAsync(long dataRef)
    {
        var reply = await localConnection.UpgradeCreatureAsync(dataRef, wasCollected: false);
        if (reply == null)
            Log.LogError($"Cannot upgrade creature #{dataRef} now");
        return reply;
    }

    public async Task<bool> UpgradeCreatureAbilityAsync(long dataRef, CreatureAbilityType abilityType)
    {
        bool isUpgraded = await localConnection.UpgradeCreatureAbilityAsync(dataRef, abilityType);
        if (!isUpgraded)
            Log.LogError($"Cannot upgrade creature ability #{dataRef}-{abilityType} now");
        return isUpgraded;
    }

    public async Task<bool> IncreaseCreatureStarRating(long creatureDataRef) =>
        await localConnection.IncreaseCreatureStarRating(creatureDataRef);

    /// <summary>Gives one spare creature away for items.</summary>
    public async Task<RewardList?> ExchangeCreatureForItems(long creatureDataRef) =>
        await localConnection.ExchangeCreatureForItems(creatureDataRef);

    /// <summary>Remembers that the player has seen the species.</summary>
    public async Task ViewCreatureAsync(long dataRef)
    {
        if (!Player.Collection.GetCreature(dataRef).IsViewed())
            await localConnection.ViewCreatureAsync(dataRef);
    }

    private static CollectedCreatureInfo? GetCollected(long dataRef) =>
        Player.Collection.GetCreature(dataRef) is { CollectionState: CreatureCollectionState.Collected } creature ? creature : null;
}
