/*
 * Stores the player's lasting counters and resources, and derives battle totals from them. Amounts
 * sit in Resources and are read and changed through ProfileExtensions, which also keeps
 * HighestRating up to date. The wins and losses of each kind of battle are plain counters that
 * other code raises; the totals and the arena ratio are worked out at each read, so they need no
 * update of their own.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What the player has gained: level, resources, improvements, victories and defeats.</summary>
[BinSerializable("14e3390f-abbd-4216-9ff3-fc4f10ad5120")]
public class ProfileProgress
{
    /// <summary>
    /// A resource the player never had has no entry and counts as 0. Writing an amount here
    /// directly would bypass both the limits and the HighestRating update in ChangeResource.
    /// </summary>
    public Dictionary<ResourceType, ProfileResourceInfo> Resources { get; set; } = [];

    public int Level { get; set; }

    /// <summary>
    /// Raised by ChangeResource when the rating passes it, and not lowered when the rating falls.
    /// </summary>
    public int HighestRating { get; set; }

    /// <summary>
    /// Means something only together with RewardedVideoTimeUTC: when the day changes, both must be
    /// set anew.
    /// </summary>
    public int RewardedVideoCount { get; set; }

    /// <summary>The day that <see cref="RewardedVideoCount"/> counts.</summary>
    public long RewardedVideoTimeUTC { get; set; }

    /// <summary>
    /// Tied to EnergyRestoreVideoTimeUTC in the same way, but for a span instead of a day.
    /// </summary>
    public long EnergyRestoreVideoCount { get; set; }

    /// <summary>The start of the span that <see cref="EnergyRestoreVideoCount"/> counts.</summary>
    public long EnergyRestoreVideoTimeUTC { get; set; }

    public long LastDailyBonusUTC { get; set; }

    public int NextDailyBonusIndex { get; set; }

    public long VIPModeNextBonusUTC { get; set; }

    public long AdsLimitsLastVideoAdViewUTC { get; set; }

    public long AdsLimitEndTimeUtc { get; set; }

    /// <summary>Lasting improvements in the order of <see cref="PlayerImprovementType"/>; those not listed are 0.</summary>
    public float[] Upgrades { get; set; } = [];

    public int ArenaWins { get; set; }

    /// <summary>
    /// The spelling differs from DuelLosses and others, and it is also the JSON key: renaming the
    /// property would leave older JSON values unread.
    /// </summary>
    public int ArenaLoses { get; set; }

    public int SequentialArenaVictories { get; set; }

    public int DuelWins { get; set; }

    public int DuelLosses { get; set; }

    public int SequentialDuelVictories { get; set; }

    public int GladiatorArenaWins { get; set; }

    public int GladiatorArenaLosses { get; set; }

    public int SequentialGladiatorArenaVictories { get; set; }

    /// <summary>Creatures that have already fought in the current run.</summary>
    public List<long> SequentialGladiatorArenaUnavailableCreaturesList { get; set; } = [];

    public int EnemyAssaultWins { get; set; }

    public int EnemyAssaultLosses { get; set; }

    public int CampaignWins { get; set; }

    public int CampaignLoses { get; set; }

    public int BossBattleWins { get; set; }

    public int BossBattleLosses { get; set; }

    public int POIBossBattleWins { get; set; }

    public int POIBossBattleLosses { get; set; }

    public int MapCatchWins { get; set; }

    public int MapCatchLoses { get; set; }

    public int POIMapCatchWins { get; set; }

    public int POIMapCatchLoses { get; set; }

    public int CampaignCatchWins { get; set; }

    public int CampaignCatchLoses { get; set; }

    public int NumChestsOpened { get; set; }

    public int NumPOIChestsOpened { get; set; }

    public int NumClickableItemsObtained { get; set; }

    public int NumPOIClickableItemsObtained { get; set; }

    /// <summary>The run of the common event that <see cref="ExorcismGlobalEventCounter"/> counts.</summary>
    public int ExorcismGlobalEventIteration { get; set; }

    /// <summary>
    /// Valid only for the run in ExorcismGlobalEventIteration; a new run needs a new count.
    /// </summary>
    public int ExorcismGlobalEventCounter { get; set; }

    /// <summary>
    /// Derived, so it is kept out of JSON, like the totals below. With 3 wins and 1 loss it is 4,
    /// and ArenaWinRatingRatio is 0.75.
    /// </summary>
    [JsonIgnore]
    public int ArenaBattles => ArenaWins + ArenaLoses;

    [JsonIgnore]
    public int DuelBattles => DuelWins + DuelLosses;

    [JsonIgnore]
    public int GladiatorArenaBattles => GladiatorArenaWins + GladiatorArenaLosses;

    [JsonIgnore]
    public int EnemyAssaultBattles => EnemyAssaultWins + EnemyAssaultLosses;

    [JsonIgnore]
    public int CampaignBattles => CampaignWins + CampaignLoses;

    [JsonIgnore]
    public int BossBattles => BossBattleWins + BossBattleLosses;

    /// <summary>
    /// Adds up only the POI counters; BossBattles adds up only the others. The same holds for
    /// POIMapCatches and MapCatches.
    /// </summary>
    [JsonIgnore]
    public int POIBossBattles => POIBossBattleWins + POIBossBattleLosses;

    [JsonIgnore]
    public int MapCatches => MapCatchWins + MapCatchLoses;

    [JsonIgnore]
    public int POIMapCatches => POIMapCatchWins + POIMapCatchLoses;

    [JsonIgnore]
    public int CampaignCatches => CampaignCatchWins + CampaignCatchLoses;

    /// <summary>The share of arena battles won, 0 before the first.</summary>
    [JsonIgnore]
    public float ArenaWinRatingRatio => ArenaBattles < 1 ? 0 : (float)ArenaWins / ArenaBattles;

    /// <summary>
    /// Resources without an entry are shown as 0, so this works on a new, empty progress.
    /// </summary>
    public override string ToString() =>
        $"Lv({Level}) Exp({this.GetResource(ResourceType.Exp)}) S({this.GetResource(ResourceType.SoftCurrency)}) "
        + $"H({this.GetResource(ResourceType.HardCurrency)}) Rt({this.GetResource(ResourceType.Rating)})";
}
