/*
 * Holds the game-wide tuning values as one record, with nested records for areas such as map
 * generation, battle balance, the shop and the player tiers. Fields hands each current value to
 * the FieldStream and stores back what the call returns, so one list of calls serves both reading
 * and writing. The calls pass no names, so a value is tied to its property only by the position
 * and type of its call. Nested settings fall back to a fresh record when the stream yields null,
 * while reward and price records may stay null.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The values that tune the whole game.</summary>
public class SettingsData : Record
{
    /// <summary>
    /// Starts as a fresh record and gets one again if the stream yields null, so code that uses it
    /// needs no null check after loading.
    /// </summary>
    public MapGenerationData MapGeneration { get; set; } = new();

    /// <summary>
    /// Holds the stat weights and the level ranges for opponents; those ranges are an empty array,
    /// not null, when absent.
    /// </summary>
    public BattleBalancerData BattleBalancer { get; set; } = new();

    /// <summary>
    /// Inside this class the plain name System means this property, not the .NET namespace, so code
    /// added here must write global::System to reach a type by its full name.
    /// </summary>
    public SystemSettingsData System { get; set; } = new();

    public ShopSettingsData Shop { get; set; } = new();

    /// <summary>
    /// Its GetTierId turns a player level into the TierIdType that TierCounts.GetRange takes.
    /// </summary>
    public TiersData TiersData { get; set; } = new();

    /// <summary>
    /// A double, so parts of an hour are possible: 0.5 is 30 minutes.
    /// </summary>
    public double GeoPositionSwitchPeriodHours { get; set; }

    public float GeoPositionSwitchIndicatorMovedDistanceMeters { get; set; }

    public float MapMovementHintSeconds { get; set; }

    /// <summary>How far beyond the catching distance the way back to the start is offered, in metres.</summary>
    public float MapStartingPositionDistanceDelta { get; set; }

    /// <summary>
    /// Null is a legal value here and in the other reward lists of this record, so check before
    /// granting anything.
    /// </summary>
    public RewardDataList? BattleRewardsWin { get; set; }

    public RewardDataList? BattleRewardsLose { get; set; }

    /// <summary>
    /// Null when no price is stored, which is not the same as a price record with an amount of
    /// zero.
    /// </summary>
    public ResPriceData? ArenaBattleOpponentChangeResPrice { get; set; }

    public int MinLevelForArenaMode { get; set; }

    /// <summary>
    /// The chaos dungeon has its own rewards and level limit like the other two arenas, but no
    /// price for changing the opponent.
    /// </summary>
    public RewardDataList? ChaosDungeonRewardsWin { get; set; }

    public RewardDataList? ChaosDungeonRewardsLose { get; set; }

    /// <summary>
    /// Separate from the limits of the other arenas, so raising one leaves the other two as they
    /// are.
    /// </summary>
    public int MinLevelForChaosDungeonArenaMode { get; set; }

    public RewardDataList? GladiatorArenaBattleRewardsWin { get; set; }

    public RewardDataList? GladiatorArenaBattleRewardsLose { get; set; }

    /// <summary>
    /// Separate from ArenaBattleOpponentChangeResPrice and null on its own; a price set there does
    /// not carry over to the gladiator arena.
    /// </summary>
    public ResPriceData? GladiatorArenaBattleOpponentChangeResPrice { get; set; }

    public int MinLevelForGladiatorArenaMode { get; set; }

    public int MaxRewardedVideos { get; set; }

    /// <summary>Below this amount the energy counts as low.</summary>
    public int MagicCrystalsMinAmount { get; set; }

    /// <summary>Added to the distances for catching and opening, in metres.</summary>
    public int CreatureAndChestInteractionRadius { get; set; }

    /// <summary>In metres, like all distances here.</summary>
    public int MaxVisibleDistance { get; set; }

    /// <summary>How far from the player things are placed on the map.</summary>
    public int MaxSearchDistance { get; set; }

    /// <summary>
    /// Whole metres, while NearGroupMaxDistance is a float.
    /// </summary>
    public int MinSearchMarkerDistance { get; set; }

    /// <summary>
    /// In seconds, like the near timeout that follows; the two are set independently.
    /// </summary>
    public int MapGroupsUpdateFreqSec { get; set; }

    public int MapGroupsNearTimeoutSec { get; set; }

    public int MagicCrystalsVideoRewardAmount { get; set; }

    public int MaxCreatureLevel { get; set; }

    public int MaxCreatureStars { get; set; }

    public int CreaturesExchangeMinPlayerLevel { get; set; }

    public int CreaturesStarRatingIncreaseMinPlayerLevel { get; set; }

    /// <summary>
    /// Minutes here, days for the quest period and hours for the advert gift: convert to one unit
    /// before comparing or adding them.
    /// </summary>
    public int CatchBaitRemainTimeMinutes { get; set; }

    public int QuestsMaxAmount { get; set; }

    public int QuestsUpdatePeriodInDays { get; set; }

    public int AdsGiftTimeoutInHours { get; set; }

    /// <summary>Groups on the map count as near up to here.</summary>
    public float NearGroupMaxDistance { get; set; }

    /// <summary>Builds whose profiles on this device are not loaded.</summary>
    public int[] DisabledProfileVersions { get; set; } = [];

    public int MinSessionsCountForStart { get; set; }

    public int MinLevelForRateWindow { get; set; }

    public int MinLevelForDailyBonus { get; set; }

    public int MinLevelForExorcism { get; set; }

    public int MinLevelForAdsPrize { get; set; }

    public int MinLevelForCampaign { get; set; }

    /// <summary>Chests and catches before the player is asked for a rating.</summary>
    public int MinPositiveActionsForRateWindow { get; set; }

    public float MaxWalkingSpeedMetersPerSec { get; set; }

    /// <summary>
    /// Kept apart from CatchesAmountBetweenAds, where 0 already stands for no limit, so look at
    /// both when changing how often adverts come.
    /// </summary>
    public bool IsCatchingAdsLimitEnabled { get; set; }

    /// <summary>No limit when 0.</summary>
    public int CatchesAmountBetweenAds { get; set; }

    public int CatchesAmountAfterTutorial { get; set; }

    public int EventCheckingIntervalSec { get; set; }

    /// <summary>
    /// Counts circles, not rewards. With 3 circles of 7 rewards each there would be 21 rewards in
    /// all.
    /// </summary>
    public int DailyBonusRewardCirclesAmount { get; set; }

    public int DailyBonusRewardsAmountInOneCircle { get; set; }

    public AmuletBonusSettings AmuletBonusSettings { get; set; } = new();

    public LongBonusesSettings LongBonusesSettings { get; set; } = new();

    public DefaultPlayerParams DefaultPlayerParams { get; set; } = new();

    public DefaultCharacterParams DefaultCharacterParams { get; set; } = new();

    /// <summary>
    /// May be null as well as empty, because Fields gives it no fallback; check it before looping.
    /// </summary>
    public MigrationTableData[]? MigrationTable { get; set; }

    /// <summary>A player's first arena battles are against made-up opponents.</summary>
    public int FakeBotBattlesCount { get; set; }

    public bool AdMobBannersAvailable { get; set; }

    public bool BombOffersAvailable { get; set; }

    /// <summary>
    /// Fractions of a second are possible.
    /// </summary>
    public float CatchVideoAdsBonusTimeSec { get; set; }

    /// <summary>In percent.</summary>
    public float EnemyAssaultProbability { get; set; }

    /// <summary>
    /// Minutes as a float, so 1.5 is 90 seconds.
    /// </summary>
    public float EnemyAssaultMinInactivityPeriodMinutes { get; set; }

    /// <summary>
    /// A factor whose value in a fresh record is 0, not the neutral 1, so the settings must supply
    /// it.
    /// </summary>
    public float EnemyAssaultBattleVictoryDuelistPointsMuliplier { get; set; }

    public RewardDataList? EnemyAssaultBattleVictoryRewards { get; set; }

    /// <summary>
    /// Whole hours only; a shorter time than one hour can't be expressed.
    /// </summary>
    public int ContractGiversUnprocessedDataExpirationHours { get; set; }

    /// <summary>
    /// The near end of the scaling, so it belongs with ContractHintIconScalingMaxFactor and not
    /// with the factor that shares its Min.
    /// </summary>
    public float ContractHintIconScalingMinDistance { get; set; }

    /// <summary>
    /// The far end, which goes with ContractHintIconScalingMinFactor: icons shrink as the distance
    /// grows.
    /// </summary>
    public float ContractHintIconScalingMaxDistance { get; set; }

    /// <summary>The size of a contract's icon at the far end.</summary>
    public float ContractHintIconScalingMinFactor { get; set; }

    /// <summary>The size of a contract's icon at the near end.</summary>
    public float ContractHintIconScalingMaxFactor { get; set; }

    public int AutoCatchingBannerMinLevel { get; set; }

    public int CapturedMineShaftsLimit { get; set; }

    /// <summary>
    /// Kept apart from the delay for fresh news below, so the two cases can wait for different
    /// times. Both are in hours and may be fractions, such as 0.25 for 15 minutes.
    /// </summary>
    public float NewsWindowAutomaticOpeningAtLaunchMinDelayInHours { get; set; }

    public float NewsWindowAutomaticOpeningNewNewsMinDelayInHours { get; set; }

    /// <summary>Replaced by <see cref="EnemyPetSpawnData"/>; kept for the format.</summary>
    public int ShowEnemyPetBattleChance { get; set; }

    /// <summary>
    /// Shares its name with its type, as several nested settings here do; C# allows this and picks
    /// the meaning from the context.
    /// </summary>
    public DefaultPetParameters DefaultPetParameters { get; set; } = new();

    public int VIPModeDailyGoldRewardAmount { get; set; }

    public int VIPModeAdvertisingMinPlayerLevel { get; set; }

    public EnemyPetSpawnData EnemyPetSpawnData { get; set; } = new();

    /// <summary>Enemies of this level may bring a pet, too.</summary>
    public int MinLevelForIncubation { get; set; }

    /// <summary>
    /// Belongs with CreatureSearchingTimePeriodHours: a number of attempts means little without its
    /// period, so tune them together.
    /// </summary>
    public int CreatureSearchingFreeAttemptsAmount { get; set; }

    public int CreatureSearchingTimePeriodHours { get; set; }

    /// <summary>
    /// Seconds as a float, like the two banner times below, whereas the news delays are in hours.
    /// </summary>
    public float IAPReinitializationTimeoutInSeconds { get; set; }

    public float HUDNoInternetConnectionBannerCooldownInSeconds { get; set; }

    public float HUDNoInternetConnectionBannerAutoHideTimeInSeconds { get; set; }

    /// <summary>
    /// The order of these calls is the layout of the record. Moving, dropping or inserting one, or
    /// changing its type, shifts what the later calls read from data already written, so data and
    /// code must change together.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        // The fallback keeps the non-nullable property from becoming null when the stream holds no
        // record.
        MapGeneration = f.Record(MapGeneration) ?? new();
        BattleBalancer = f.Record(BattleBalancer) ?? new();
        System = f.Record(System) ?? new();
        Shop = f.Record(Shop) ?? new();
        TiersData = f.Record(TiersData) ?? new();
        // The only 64-bit float in this list; reading it as Float32 would take the wrong number of
        // bytes and upset the values after it.
        GeoPositionSwitchPeriodHours = f.Float64(GeoPositionSwitchPeriodHours);
        GeoPositionSwitchIndicatorMovedDistanceMeters = f.Float32(GeoPositionSwitchIndicatorMovedDistanceMeters);
        MapMovementHintSeconds = f.Float32(MapMovementHintSeconds);
        MapStartingPositionDistanceDelta = f.Float32(MapStartingPositionDistanceDelta);
        // No fallback on purpose of the type: the property is nullable, so a missing list stays
        // null and can be told from an empty one.
        BattleRewardsWin = f.Record(BattleRewardsWin);
        BattleRewardsLose = f.Record(BattleRewardsLose);
        ArenaBattleOpponentChangeResPrice = f.Record(ArenaBattleOpponentChangeResPrice);
        MinLevelForArenaMode = f.Int32(MinLevelForArenaMode);
        ChaosDungeonRewardsWin = f.Record(ChaosDungeonRewardsWin);
        ChaosDungeonRewardsLose = f.Record(ChaosDungeonRewardsLose);
        MinLevelForChaosDungeonArenaMode = f.Int32(MinLevelForChaosDungeonArenaMode);
        GladiatorArenaBattleRewardsWin = f.Record(GladiatorArenaBattleRewardsWin);
        GladiatorArenaBattleRewardsLose = f.Record(GladiatorArenaBattleRewardsLose);
        GladiatorArenaBattleOpponentChangeResPrice = f.Record(GladiatorArenaBattleOpponentChangeResPrice);
        MinLevelForGladiatorArenaMode = f.Int32(MinLevelForGladiatorArenaMode);
        MaxRewardedVideos = f.Int32(MaxRewardedVideos);
        MagicCrystalsMinAmount = f.Int32(MagicCrystalsMinAmount);
        CreatureAndChestInteractionRadius = f.Int32(CreatureAndChestInteractionRadius);
        MaxVisibleDistance = f.Int32(MaxVisibleDistance);
        MaxSearchDistance = f.Int32(MaxSearchDistance);
        MinSearchMarkerDistance = f.Int32(MinSearchMarkerDistance);
        MapGroupsUpdateFreqSec = f.Int32(MapGroupsUpdateFreqSec);
        MapGroupsNearTimeoutSec = f.Int32(MapGroupsNearTimeoutSec);
        MagicCrystalsVideoRewardAmount = f.Int32(MagicCrystalsVideoRewardAmount);
        MaxCreatureLevel = f.Int32(MaxCreatureLevel);
        MaxCreatureStars = f.Int32(MaxCreatureStars);
        CreaturesExchangeMinPlayerLevel = f.Int32(CreaturesExchangeMinPlayerLevel);
        CreaturesStarRatingIncreaseMinPlayerLevel = f.Int32(CreaturesStarRatingIncreaseMinPlayerLevel);
        CatchBaitRemainTimeMinutes = f.Int32(CatchBaitRemainTimeMinutes);
        QuestsMaxAmount = f.Int32(QuestsMaxAmount);
        QuestsUpdatePeriodInDays = f.Int32(QuestsUpdatePeriodInDays);
        AdsGiftTimeoutInHours = f.Int32(AdsGiftTimeoutInHours);
        NearGroupMaxDistance = f.Float32(NearGroupMaxDistance);
        // A missing array becomes an empty one, so no build is disabled and loops need no null
        // check.
        DisabledProfileVersions = f.Int32s(DisabledProfileVersions) ?? [];
        MinSessionsCountForStart = f.Int32(MinSessionsCountForStart);
        MinLevelForRateWindow = f.Int32(MinLevelForRateWindow);
        MinLevelForDailyBonus = f.Int32(MinLevelForDailyBonus);
        MinLevelForExorcism = f.Int32(MinLevelForExorcism);
        MinLevelForAdsPrize = f.Int32(MinLevelForAdsPrize);
        MinLevelForCampaign = f.Int32(MinLevelForCampaign);
        MinPositiveActionsForRateWindow = f.Int32(MinPositiveActionsForRateWindow);
        MaxWalkingSpeedMetersPerSec = f.Float32(MaxWalkingSpeedMetersPerSec);
        IsCatchingAdsLimitEnabled = f.Bool(IsCatchingAdsLimitEnabled);
        CatchesAmountBetweenAds = f.Int32(CatchesAmountBetweenAds);
        CatchesAmountAfterTutorial = f.Int32(CatchesAmountAfterTutorial);
        EventCheckingIntervalSec = f.Int32(EventCheckingIntervalSec);
        DailyBonusRewardCirclesAmount = f.Int32(DailyBonusRewardCirclesAmount);
        DailyBonusRewardsAmountInOneCircle = f.Int32(DailyBonusRewardsAmountInOneCircle);
        AmuletBonusSettings = f.Record(AmuletBonusSettings) ?? new();
        LongBonusesSettings = f.Record(LongBonusesSettings) ?? new();
        DefaultPlayerParams = f.Record(DefaultPlayerParams) ?? new();
        DefaultCharacterParams = f.Record(DefaultCharacterParams) ?? new();
        // Unlike DisabledProfileVersions, a missing table stays null.
        MigrationTable = f.Array(MigrationTable);
        FakeBotBattlesCount = f.Int32(FakeBotBattlesCount);
        AdMobBannersAvailable = f.Bool(AdMobBannersAvailable);
        BombOffersAvailable = f.Bool(BombOffersAvailable);
        CatchVideoAdsBonusTimeSec = f.Float32(CatchVideoAdsBonusTimeSec);
        EnemyAssaultProbability = f.Float32(EnemyAssaultProbability);
        EnemyAssaultMinInactivityPeriodMinutes = f.Float32(EnemyAssaultMinInactivityPeriodMinutes);
        EnemyAssaultBattleVictoryDuelistPointsMuliplier = f.Float32(EnemyAssaultBattleVictoryDuelistPointsMuliplier);
        EnemyAssaultBattleVictoryRewards = f.Record(EnemyAssaultBattleVictoryRewards);
        ContractGiversUnprocessedDataExpirationHours = f.Int32(ContractGiversUnprocessedDataExpirationHours);
        ContractHintIconScalingMinDistance = f.Float32(ContractHintIconScalingMinDistance);
        ContractHintIconScalingMaxDistance = f.Float32(ContractHintIconScalingMaxDistance);
        ContractHintIconScalingMinFactor = f.Float32(ContractHintIconScalingMinFactor);
        ContractHintIconScalingMaxFactor = f.Float32(ContractHintIconScalingMaxFactor);
        AutoCatchingBannerMinLevel = f.Int32(AutoCatchingBannerMinLevel);
        CapturedMineShaftsLimit = f.Int32(CapturedMineShaftsLimit);
        NewsWindowAutomaticOpeningAtLaunchMinDelayInHours = f.Float32(NewsWindowAutomaticOpeningAtLaunchMinDelayInHours);
        NewsWindowAutomaticOpeningNewNewsMinDelayInHours = f.Float32(NewsWindowAutomaticOpeningNewNewsMinDelayInHours);
        // Still passed through although another setting has taken over, because this call keeps
        // the place of the value in the stream; without it DefaultPetParameters would start too
        // early.
        ShowEnemyPetBattleChance = f.Int32(ShowEnemyPetBattleChance);
        DefaultPetParameters = f.Record(DefaultPetParameters) ?? new();
        VIPModeDailyGoldRewardAmount = f.Int32(VIPModeDailyGoldRewardAmount);
        VIPModeAdvertisingMinPlayerLevel = f.Int32(VIPModeAdvertisingMinPlayerLevel);
        // A missing record gives one with its own initial values; ShowEnemyPetBattleChance is not
        // copied into it.
        EnemyPetSpawnData = f.Record(EnemyPetSpawnData) ?? new();
        MinLevelForIncubation = f.Int32(MinLevelForIncubation);
        CreatureSearchingFreeAttemptsAmount = f.Int32(CreatureSearchingFreeAttemptsAmount);
        CreatureSearchingTimePeriodHours = f.Int32(CreatureSearchingTimePeriodHours);
        IAPReinitializationTimeoutInSeconds = f.Float32(IAPReinitializationTimeoutInSeconds);
        HUDNoInternetConnectionBannerCooldownInSeconds = f.Float32(HUDNoInternetConnectionBannerCooldownInSeconds);
        HUDNoInternetConnectionBannerAutoHideTimeInSeconds = f.Float32(HUDNoInternetConnectionBannerAutoHideTimeInSeconds);
    }
}
