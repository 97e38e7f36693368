/*
 * Turns the player's resources, level, upgrades, timers and battle counts into their stored form
 * and back. Plain values are copied one to one, so a new one needs a property here and a line in
 * both FromClientInfo and ToClientInfo, or it is lost on the way. Resources and upgrades change
 * their shape: the client's dictionary becomes an array, and its list of upgrades becomes four
 * named numbers. Resources in the older form are still read, but saving fills only the newer one.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>What the player holds and has done.</summary>
public sealed class SProfileProgress
{
    /// <summary>
    /// The older form, amounts by resource name. FromClientInfo leaves it empty, and ToClientInfo
    /// reads it only while ResourcesV2 is null, so an entry added here has no effect once the newer
    /// array exists.
    /// </summary>
    public Dictionary<string, int> Resources { get; set; } = [];

    /// <summary>
    /// Null means that the older Resources are to be read, whereas an empty array is a player
    /// without resources. A type may occur just once, since ToDictionary throws an
    /// ArgumentException at a second entry with the same key.
    /// </summary>
    public SProfileResourceInfo[]? ResourcesV2 { get; set; }

    public int Level { get; set; }

    public int HighestRating { get; set; }

    public int RewardedVideoCount { get; set; }

    /// <summary>
    /// UTC ticks, which TimesAhead compares with GameplayTime.UtcTicks. As the time of something
    /// past it may not lie ahead, and is cut back to now if it does.
    /// </summary>
    public long RewardedVideoTimeUTC { get; set; }

    public long EnergyRestoreVideoCount { get; set; }

    public long EnergyRestoreVideoTimeUTC { get; set; }

    public long LastDailyBonusUTC { get; set; }

    public int NextDailyBonusIndex { get; set; }

    /// <summary>
    /// A time to come, so TimesAhead doesn't cut it to now but moves it back by the clock's error.
    /// With now at 1000 and the latest past time at 1300, the error is 300: 1900 becomes 1600, and
    /// 1200 becomes 1000 rather than 900.
    /// </summary>
    public long VIPModeNextBonusUTC { get; set; }

    public long AdsLimitsLastVideoAdViewUTC { get; set; }

    /// <summary>
    /// Also a time to come: lying ahead is normal for it, so TimesAhead doesn't take it as a sign
    /// of a wrong clock, but moves it along once a past time has shown one.
    /// </summary>
    public long AdsLimitEndTimeUtc { get; set; }

    /// <summary>
    /// The four upgrades are separate numbers in storage but one list for the client, where only
    /// the position tells them apart: damage, time, catch distance, chest distance. ToClientInfo
    /// must keep that order, or one bonus would be taken for another.
    /// </summary>
    public float AddDamage { get; set; }

    public float AddTimeSec { get; set; }

    public float AddCatchDist { get; set; }

    public float AddChestDist { get; set; }

    /// <summary>
    /// The client's ArenaWins, as NumLoses is its ArenaLoses; not a total over the other kinds of
    /// battle, which have counts of their own.
    /// </summary>
    public int NumWins { get; set; }

    public int NumLoses { get; set; }

    public int SequentialArenaVictories { get; set; }

    public int DuelWins { get; set; }

    public int DuelLosses { get; set; }

    public int SequentialDuelVictories { get; set; }

    public int GladiatorArenaWins { get; set; }

    public int GladiatorArenaLosses { get; set; }

    public int SequentialGladiatorArenaVictories { get; set; }

    /// <summary>
    /// Null when storage has none, which gives the client an empty list. Both converters copy the
    /// elements into a new collection.
    /// </summary>
    public long[]? SequentialGladiatorArenaUnavailableCreatures { get; set; }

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

    public int ExorcismGlobalEventIteration { get; set; }

    public int ExorcismGlobalEventCounter { get; set; }

    /// <summary>
    /// Makes each pair of the client's dictionary an entry with the key as its Type, and asks
    /// GetUpgrade for each of the four improvements. A null progress stays null, which
    /// SProfileFullInfo refuses when it converts the profile back.
    /// </summary>
    public static SProfileProgress? FromClientInfo(ProfileProgress? x) => x == null ? null : new()
    {
        ResourcesV2 = [.. x.Resources.Select(SProfileResourceInfo.FromClientInfo)],
        Level = x.Level,
        HighestRating = x.HighestRating,
        RewardedVideoCount = x.RewardedVideoCount,
        RewardedVideoTimeUTC = x.RewardedVideoTimeUTC,
        EnergyRestoreVideoCount = x.EnergyRestoreVideoCount,
        EnergyRestoreVideoTimeUTC = x.EnergyRestoreVideoTimeUTC,
        LastDailyBonusUTC = x.LastDailyBonusUTC,
        NextDailyBonusIndex = x.NextDailyBonusIndex,
        VIPModeNextBonusUTC = x.VIPModeNextBonusUTC,
        AdsLimitsLastVideoAdViewUTC = x.AdsLimitsLastVideoAdViewUTC,
        AdsLimitEndTimeUtc = x.AdsLimitEndTimeUtc,
        AddDamage = x.GetUpgrade(PlayerImprovementType.Damage),
        AddTimeSec = x.GetUpgrade(PlayerImprovementType.TimeSec),
        AddCatchDist = x.GetUpgrade(PlayerImprovementType.CatchDist),
        AddChestDist = x.GetUpgrade(PlayerImprovementType.ChestDist),
        NumWins = x.ArenaWins,
        NumLoses = x.ArenaLoses,
        SequentialArenaVictories = x.SequentialArenaVictories,
        DuelWins = x.DuelWins,
        DuelLosses = x.DuelLosses,
        SequentialDuelVictories = x.SequentialDuelVictories,
        GladiatorArenaWins = x.GladiatorArenaWins,
        GladiatorArenaLosses = x.GladiatorArenaLosses,
        SequentialGladiatorArenaVictories = x.SequentialGladiatorArenaVictories,
        SequentialGladiatorArenaUnavailableCreatures = [.. x.SequentialGladiatorArenaUnavailableCreaturesList],
        EnemyAssaultWins = x.EnemyAssaultWins,
        EnemyAssaultLosses = x.EnemyAssaultLosses,
        CampaignWins = x.CampaignWins,
        CampaignLoses = x.CampaignLoses,
        BossBattleWins = x.BossBattleWins,
        BossBattleLosses = x.BossBattleLosses,
        POIBossBattleWins = x.POIBossBattleWins,
        POIBossBattleLosses = x.POIBossBattleLosses,
        MapCatchWins = x.MapCatchWins,
        MapCatchLoses = x.MapCatchLoses,
        POIMapCatchWins = x.POIMapCatchWins,
        POIMapCatchLoses = x.POIMapCatchLoses,
        CampaignCatchWins = x.CampaignCatchWins,
        CampaignCatchLoses = x.CampaignCatchLoses,
        NumChestsOpened = x.NumChestsOpened,
        NumPOIChestsOpened = x.NumPOIChestsOpened,
        NumClickableItemsObtained = x.NumClickableItemsObtained,
        NumPOIClickableItemsObtained = x.NumPOIClickableItemsObtained,
        ExorcismGlobalEventIteration = x.ExorcismGlobalEventIteration,
        ExorcismGlobalEventCounter = x.ExorcismGlobalEventCounter,
    };

    /// <summary>
    /// Gets the resources from ToClientResources, which takes ResourcesV2 unless it is null and
    /// otherwise turns each older name into a ResourceType. An older file with one name and the
    /// number 5 thus gives one entry with Amount 5; such files have no restore time to pass on.
    /// </summary>
    public ProfileProgress ToClientInfo() => new()
    {
        Resources = ToClientResources(),
        Level = Level,
        HighestRating = HighestRating,
        RewardedVideoCount = RewardedVideoCount,
        RewardedVideoTimeUTC = RewardedVideoTimeUTC,
        EnergyRestoreVideoCount = EnergyRestoreVideoCount,
        EnergyRestoreVideoTimeUTC = EnergyRestoreVideoTimeUTC,
        LastDailyBonusUTC = LastDailyBonusUTC,
        NextDailyBonusIndex = NextDailyBonusIndex,
        VIPModeNextBonusUTC = VIPModeNextBonusUTC,
        AdsLimitsLastVideoAdViewUTC = AdsLimitsLastVideoAdViewUTC,
        AdsLimitEndTimeUtc = AdsLimitEndTimeUtc,
        Upgrades = [AddDamage, AddTimeSec, AddCatchDist, AddChestDist],
        ArenaWins = NumWins,
        ArenaLoses = NumLoses,
        SequentialArenaVictories = SequentialArenaVictories,
        DuelWins = DuelWins,
        DuelLosses = DuelLosses,
        SequentialDuelVictories = SequentialDuelVictories,
        GladiatorArenaWins = GladiatorArenaWins,
        GladiatorArenaLosses = GladiatorArenaLosses,
        SequentialGladiatorArenaVictories = SequentialGladiatorArenaVictories,
        SequentialGladiatorArenaUnavailableCreaturesList = [.. SequentialGladiatorArenaUnavailableCreatures ?? []],
        EnemyAssaultWins = EnemyAssaultWins,
        EnemyAssaultLosses = EnemyAssaultLosses,
        CampaignWins = CampaignWins,
        CampaignLoses = CampaignLoses,
        BossBattleWins = BossBattleWins,
        BossBattleLosses = BossBattleLosses,
        POIBossBattleWins = POIBossBattleWins,
        POIBossBattleLosses = POIBossBattleLosses,
        MapCatchWins = MapCatchWins,
        MapCatchLoses = MapCatchLoses,
        POIMapCatchWins = POIMapCatchWins,
        POIMapCatchLoses = POIMapCatchLoses,
        CampaignCatchWins = CampaignCatchWins,
        CampaignCatchLoses = CampaignCatchLoses,
        NumChestsOpened = NumChestsOpened,
        NumPOIChestsOpened = NumPOIChestsOpened,
        NumClickableItemsObtained = NumClickableItemsObtained,
        NumPOIClickableItemsObtained = NumPOIClickableItemsObtained,
        ExorcismGlobalEventIteration = ExorcismGlobalEventIteration,
        ExorcismGlobalEventCounter = ExorcismGlobalEventCounter,
    };

    /// <summary>
    /// The first entry of the type decides; a resource without an entry counts as 0.
    /// </summary>
    public int GetResource(ResourceType res) => Array.Find(ResourcesV2 ?? [], x => x.Type == res)?.Amount ?? 0;

    /// <summary>Older files have only names and amounts.</summary>
    private Dictionary<ResourceType, ProfileResourceInfo> ToClientResources() => ResourcesV2 != null
        ? ResourcesV2.ToDictionary(x => x.Type, x => x.ToClientInfo())
        : Resources.ToDictionary(x => new ResourceType(x.Key), x => new ProfileResourceInfo { Amount = x.Value });
}
