using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>A creature of a battle: there is nothing to upgrade.</summary>
/// <param name="desc">Of a species that the game data knows.</param>
public sealed class BattleCreatureInfoModel(BattleCreatureDesc desc) : ICreatureInfoModel
{
    public CreatureData Data { get; } = StaticData.S.Creatures[desc.DataRef];

    public CreatureStarRatingPresetsSettings StarRatingPresets { get; } = StaticData.S.CreatureStarRatingPresetsSettings;

    public CreatureParams? Params => GlobalSettings.S.LoadParameters(Data);

    public int CreatureLevel => desc.Level;

    public int CreatureStars => desc.Stars;

    public int NeedLevel => Data.NeedLevel;

    public int CollectedCount => 0;

    public int CaughtByHandCount => 0;

    public int NextLevelCount => 1;

    public bool EnableUpgrades => false;

    public int BattlePower => desc.CurrentBattlePower;

    public CreatureCollectionState CollectionState => CreatureCollectionState.NotCollected;

    public bool CanUpgradeAnyAbilityNow => false;

    public bool CanIncreaseStarRating => false;

    public bool HasAbility(CreatureAbilityType t) => Data.GetAbility(t) != null;

    public CreatureAbilityInfo? GetAbility(CreatureAbilityType t) =>
        desc.GetAbilityLevel(t) is >= 1 and var level ? new CreatureAbilityInfo { Type = t, Level = level } : null;

    public AbilityUpgradeStatus CheckAbilityUpgrade(CreatureAbilityType type) => new(AbilityUpgradeStatus.ResultType.UnspecifiedError);

    public CreatureUpgradeStatus CheckCreatureUpgrade(out ResourceType priceType, out int price)
    {
        (priceType, price) = (ResourceType.SoftCurrency, 0);
        return CreatureUpgradeStatus.CreatureNotCollected;
    }

    public void AfterProfileUpdated()
    {
    }

    public Task<bool> UpgradeAbilityAsync(CreatureAbilityType t) => throw new NotSupportedException();

    public Task<UpgradeCreatureRes?> UpgradeCreatureAsync() => throw new NotSupportedException();
}
