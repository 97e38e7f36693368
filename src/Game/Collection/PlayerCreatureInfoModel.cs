/*
 * Answers the creature windows' questions about one species by combining its static data with the
 * player's record of it. The record is a cached reference, null when there is none, and
 * AfterProfileUpdated looks it up again. Checks and upgrades go to the profile controller by
 * species id, and the upgrade methods also report to analytics.
 */
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>A species as the player has it. It sees changes of the profile after <see cref="AfterProfileUpdated"/>.</summary>
public sealed class PlayerCreatureInfoModel : ICreatureInfoModel
{
    private readonly bool isUpgradesEnabled;
    private CollectedCreatureInfo? info;

    /// <summary>
    /// The chained constructor sets Data first, which the lookup in AfterProfileUpdated needs.
    /// </summary>
    public PlayerCreatureInfoModel(CreatureData data, bool isUpgradesEnabled)
        : this(data, null)
    {
        this.isUpgradesEnabled = isUpgradesEnabled;
        AfterProfileUpdated();
    }

    /// <summary>A creature that somebody else may have.</summary>
    public PlayerCreatureInfoModel(CreatureData data, CollectedCreatureInfo? info)
    {
        (Data, this.info) = (data, info);
        Params = GlobalSettings.S.LoadParameters(data);
    }

    public CreatureData Data { get; }

    public CreatureStarRatingPresetsSettings StarRatingPresets { get; } = StaticData.S.CreatureStarRatingPresetsSettings;

    public CreatureParams? Params { get; }

    /// <summary>
    /// Without a record, level and stars fall back to the species' base values, while the counts
    /// below fall back to 0.
    /// </summary>
    public int CreatureLevel => info?.Level ?? Data.BaseLevel;

    public int CreatureStars => info?.Stars ?? Data.BaseStars;

    public int NeedLevel => Data.NeedLevel;

    public int CollectedCount => info?.Count ?? 0;

    public int CaughtByHandCount => info?.CaughtByHandCount ?? 0;

    public int NextLevelCount => info.CalcNextLevelCount(StaticData.S, Data);

    /// <summary>
    /// Stays false for models built from a given record, because that constructor leaves the flag
    /// unset.
    /// </summary>
    public bool EnableUpgrades => isUpgradesEnabled && info != null;

    /// <summary>
    /// Uses the level and stars with their fallbacks, so a species without a record still gets a
    /// power.
    /// </summary>
    public int BattlePower => Data.GetBattlePower(
        CreatureLevel,
        CreatureStars,
        info.GetAbilityLevel(CreatureAbilityType.Basic),
        info.GetAbilityLevel(CreatureAbilityType.Additional),
        info.GetAbilityLevel(CreatureAbilityType.Ultimate));

    public CreatureCollectionState CollectionState => info?.CollectionState ?? CreatureCollectionState.Unknown;

    /// <summary>
    /// The controller is asked only when upgrades are enabled, so a view-only model reports false
    /// whatever the player could afford.
    /// </summary>
    public bool CanUpgradeAnyAbilityNow => EnableUpgrades && Operations.CanUpgradeAnyAbilityNow(Data.DataId);

    public bool CanIncreaseStarRating => EnableUpgrades && Operations.AreConditionsToIncreaseCreatureStarRatingMet(Data.DataId);

    private static ClientProfileController Operations => Client.S.Profile;

    public bool HasAbility(CreatureAbilityType t) => Data.GetAbility(t) != null;

    public CreatureAbilityInfo? GetAbility(CreatureAbilityType t) => info.GetAbility(t);

    /// <summary>
    /// Unlike the two properties above, this check and the next ignore EnableUpgrades; a caller
    /// that must respect it has to test it separately.
    /// </summary>
    public AbilityUpgradeStatus CheckAbilityUpgrade(CreatureAbilityType type) => Operations.CheckAbilityUpgrade(Data.DataId, type);

    public CreatureUpgradeStatus CheckCreatureUpgrade(out ResourceType priceType, out int price) =>
        Operations.CheckCreatureUpgrade(Data.DataId, out priceType, out price);

    /// <summary>
    /// Callers must run this after a profile change that replaces or adds the record, or the
    /// properties keep reading the old one.
    /// </summary>
    public void AfterProfileUpdated() => info = ClientProfile.S.Collection.GetCreature(Data.DataId);

    public async Task<bool> UpgradeAbilityAsync(CreatureAbilityType t)
    {
        // A missing record returns false before any request is made, and a refused upgrade returns
        // false without an analytics event.
        if (info == null || !await Operations.UpgradeCreatureAbilityAsync(Data.DataId, t))
            return false;
        AnalyticsController.TrackEvent(
            MetricaKeys.creaturesAbilityUpgrading,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.creatureId, Data.DataId),
            new(MetricaKeys.abilityType, t),
            new(MetricaKeys.abilityLevel, info.GetAbility(t)?.Level ?? Data.GetAbility(t)?.BaseLevel ?? 0));
        return true;
    }

    /// <summary>
    /// Passes the controller's result on unchanged, null included, and leaves the cached record as
    /// it is.
    /// </summary>
    public async Task<UpgradeCreatureRes?> UpgradeCreatureAsync()
    {
        var result = await Operations.UpgradeCreatureAsync(Data.DataId);
        AnalyticsController.TrackEvent(
            MetricaKeys.creatureUpgrading,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.creatureId, Data.DataId),
            new(MetricaKeys.creatureLevel, CreatureLevel));
        return result;
    }
}
