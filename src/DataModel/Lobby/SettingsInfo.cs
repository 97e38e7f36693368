/*
 * Holds the tunable numbers for arena matchmaking, duels, leaderboards, movement on the map, the
 * lobby session and global events. The initializers give the defaults, which stand until Fields or
 * a caller assigns something else. Fields passes the properties through the stream in one fixed
 * order, with no names between them. No range is checked here, so code that divides by a period or
 * a step must guard itself.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("d060b524-8098-4426-b537-74ecec7d215c")]
public class SettingsInfo : Record
{
    /// <summary>
    /// DuelistsGroupsMinBattlePowerValues starts from the same BattlePowerGroups member, so look
    /// there before changing either list in place.
    /// </summary>
    public List<int> ArenaBattlesMatchmakingGroupsMinBattlePowerValues { get; set; } = BattlePowerGroups.DefaultMinValues;

    public List<int> ArenaBattlesMatchmakingGroupsBattlePowerSteps { get; set; } = BattlePowerGroups.DefaultSteps;

    /// <summary>
    /// The name gives no unit here, unlike KeepAlivePeriodSeconds, so check the code that uses it
    /// before changing the number.
    /// </summary>
    public int ArenaBattlesMatchmakingUpdatePeriod { get; set; } = 600;

    public int ArenaBattlesMatchmakingArenasLimit { get; set; } = 10;

    public int ArenaBattlesMatchmakingArenaPlayersLimit { get; set; } = 100;

    public int ArenaBattlesMatchmakingMinPlayersLevel { get; set; } = 3;

    public int ArenaBattlesMatchmakingMinVariantsInPlayerGroup { get; set; } = 100;

    /// <summary>
    /// Travels apart from the arena list, so duels can get other groups than arenas although both
    /// start alike.
    /// </summary>
    public List<int> DuelistsGroupsMinBattlePowerValues { get; set; } = BattlePowerGroups.DefaultMinValues;

    public List<int> DuelistsGroupsBattlePowerSteps { get; set; } = BattlePowerGroups.DefaultSteps;

    public int DuelistsMinVariantsInPlayerGroup { get; set; } = 100;

    public int DuelistsMinPlayersLevel { get; set; } = 3;

    /// <summary>
    /// Limits the number of groups, while DuelistsMinVariantsInPlayerGroup concerns what is within
    /// one; both start at 100.
    /// </summary>
    public int DuelistsPlayerGroupsLimit { get; set; } = 100;

    public int DuelistsUpdatePeriod { get; set; } = 600;

    public int DuelistsLeaderboardPlacesLimit { get; set; } = 100;

    public int DuelistsLeaderboardUpdatePeriod { get; set; } = 3600;

    public int DuelistsLeaderboardUpdateTimeDelta { get; set; } = 300;

    /// <summary>
    /// The default is 720 times that of DuelistsLeaderboardUpdatePeriod, 3600.
    /// </summary>
    public int DuelistsLeaderboardResetPeriod { get; set; } = 2592000;

    public int GlobalLeaderboardPlacesLimit { get; set; } = 100;

    /// <summary>
    /// Each leaderboard has its own period, delta, reset and place limit, so a change for the
    /// global one leaves duels and the gladiator arena as they were.
    /// </summary>
    public int GlobalLeaderboardUpdatePeriod { get; set; } = 3600;

    public int GlobalLeaderboardUpdateTimeDelta { get; set; } = 300;

    public int GlobalLeaderboardResetPeriod { get; set; } = 2592000;

    public int GladiatorArenaLeaderboardPlacesLimit { get; set; } = 100;

    public int GladiatorArenaLeaderboardUpdatePeriod { get; set; } = 3600;

    public int GladiatorArenaLeaderboardUpdateTimeDelta { get; set; } = 300;

    /// <summary>
    /// The one reset default that differs: 1209600 is 336 times 3600, where the other two boards
    /// have 720 times.
    /// </summary>
    public int GladiatorArenaLeaderboardResetPeriod { get; set; } = 1209600;

    /// <summary>
    /// A fraction of a second is possible here, but the energy cost that goes with it is a whole
    /// number.
    /// </summary>
    public float GroundLayerMovementTimePeriodSeconds { get; set; } = 1;

    public int GroundLayerMovementEnergyCostPerPeriod { get; set; } = 15;

    public float StoneWorldLayerMovementTimePeriodSeconds { get; set; } = 1;

    /// <summary>
    /// With both periods at 1 second, the defaults charge 10 here against 15 on the ground layer.
    /// </summary>
    public int StoneWorldLayerMovementEnergyCostPerPeriod { get; set; } = 10;

    /// <summary>
    /// By default this equals 20 keep-alive periods: 300 / 15. Keep the two in proportion when
    /// changing one.
    /// </summary>
    public int LobbySessionTimeoutSecconds { get; set; } = 300;

    public int KeepAlivePeriodSeconds { get; set; } = 15;

    public bool GpsUseFusedProvider { get; set; } = true;

    public bool ShowFreeEnergyRestorationWindow { get; set; } = true;

    public int CooperativeEventsDataUpdatePeriod { get; set; } = 600;

    /// <summary>
    /// Has no initializer, so it is 0 until someone sets it, as is the goal below.
    /// </summary>
    public int ExorcismGlobalEventIteration { get; set; }

    public int ExorcismGlobalEventGoal { get; set; }

    /// <summary>
    /// Serves both directions: each call takes the current value and returns the one to keep. An
    /// inserted, removed or swapped line shifts what follows it, so change writer and reader
    /// together.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        // A missing list becomes an empty one, not the default from BattlePowerGroups, so users of
        // these lists must cope with no groups.
        ArenaBattlesMatchmakingGroupsMinBattlePowerValues = f.Int32List(ArenaBattlesMatchmakingGroupsMinBattlePowerValues) ?? [];
        ArenaBattlesMatchmakingGroupsBattlePowerSteps = f.Int32List(ArenaBattlesMatchmakingGroupsBattlePowerSteps) ?? [];
        ArenaBattlesMatchmakingUpdatePeriod = f.Int32(ArenaBattlesMatchmakingUpdatePeriod);
        ArenaBattlesMatchmakingArenasLimit = f.Int32(ArenaBattlesMatchmakingArenasLimit);
        ArenaBattlesMatchmakingArenaPlayersLimit = f.Int32(ArenaBattlesMatchmakingArenaPlayersLimit);
        ArenaBattlesMatchmakingMinPlayersLevel = f.Int32(ArenaBattlesMatchmakingMinPlayersLevel);
        ArenaBattlesMatchmakingMinVariantsInPlayerGroup = f.Int32(ArenaBattlesMatchmakingMinVariantsInPlayerGroup);
        DuelistsGroupsMinBattlePowerValues = f.Int32List(DuelistsGroupsMinBattlePowerValues) ?? [];
        DuelistsGroupsBattlePowerSteps = f.Int32List(DuelistsGroupsBattlePowerSteps) ?? [];
        DuelistsMinVariantsInPlayerGroup = f.Int32(DuelistsMinVariantsInPlayerGroup);
        DuelistsMinPlayersLevel = f.Int32(DuelistsMinPlayersLevel);
        DuelistsPlayerGroupsLimit = f.Int32(DuelistsPlayerGroupsLimit);
        DuelistsUpdatePeriod = f.Int32(DuelistsUpdatePeriod);
        DuelistsLeaderboardPlacesLimit = f.Int32(DuelistsLeaderboardPlacesLimit);
        DuelistsLeaderboardUpdatePeriod = f.Int32(DuelistsLeaderboardUpdatePeriod);
        DuelistsLeaderboardUpdateTimeDelta = f.Int32(DuelistsLeaderboardUpdateTimeDelta);
        DuelistsLeaderboardResetPeriod = f.Int32(DuelistsLeaderboardResetPeriod);
        GlobalLeaderboardPlacesLimit = f.Int32(GlobalLeaderboardPlacesLimit);
        GlobalLeaderboardUpdatePeriod = f.Int32(GlobalLeaderboardUpdatePeriod);
        GlobalLeaderboardUpdateTimeDelta = f.Int32(GlobalLeaderboardUpdateTimeDelta);
        GlobalLeaderboardResetPeriod = f.Int32(GlobalLeaderboardResetPeriod);
        GladiatorArenaLeaderboardPlacesLimit = f.Int32(GladiatorArenaLeaderboardPlacesLimit);
        GladiatorArenaLeaderboardUpdatePeriod = f.Int32(GladiatorArenaLeaderboardUpdatePeriod);
        GladiatorArenaLeaderboardUpdateTimeDelta = f.Int32(GladiatorArenaLeaderboardUpdateTimeDelta);
        GladiatorArenaLeaderboardResetPeriod = f.Int32(GladiatorArenaLeaderboardResetPeriod);
        // The periods are floats and the costs integers, so the type of each call must match its
        // property's place in the order.
        GroundLayerMovementTimePeriodSeconds = f.Float32(GroundLayerMovementTimePeriodSeconds);
        GroundLayerMovementEnergyCostPerPeriod = f.Int32(GroundLayerMovementEnergyCostPerPeriod);
        StoneWorldLayerMovementTimePeriodSeconds = f.Float32(StoneWorldLayerMovementTimePeriodSeconds);
        StoneWorldLayerMovementEnergyCostPerPeriod = f.Int32(StoneWorldLayerMovementEnergyCostPerPeriod);
        LobbySessionTimeoutSecconds = f.Int32(LobbySessionTimeoutSecconds);
        KeepAlivePeriodSeconds = f.Int32(KeepAlivePeriodSeconds);
        GpsUseFusedProvider = f.Bool(GpsUseFusedProvider);
        ShowFreeEnergyRestorationWindow = f.Bool(ShowFreeEnergyRestorationWindow);
        CooperativeEventsDataUpdatePeriod = f.Int32(CooperativeEventsDataUpdatePeriod);
        ExorcismGlobalEventIteration = f.Int32(ExorcismGlobalEventIteration);
        ExorcismGlobalEventGoal = f.Int32(ExorcismGlobalEventGoal);
    }
}
