using LibCore.Serialization;

namespace RuvAzor.Data;

public class SettingsInfo : Record
{
    public List<int> ArenaBattlesMatchmakingGroupsMinBattlePowerValues { get; set; } = [];

    public List<int> ArenaBattlesMatchmakingGroupsBattlePowerSteps { get; set; } = [];

    public int ArenaBattlesMatchmakingUpdatePeriod { get; set; }

    public int ArenaBattlesMatchmakingArenasLimit { get; set; }

    public int ArenaBattlesMatchmakingArenaPlayersLimit { get; set; }

    public int ArenaBattlesMatchmakingMinPlayersLevel { get; set; }

    public int ArenaBattlesMatchmakingMinVariantsInPlayerGroup { get; set; }

    public List<int> DuelistsGroupsMinBattlePowerValues { get; set; } = [];

    public List<int> DuelistsGroupsBattlePowerSteps { get; set; } = [];

    public int DuelistsMinVariantsInPlayerGroup { get; set; }

    public int DuelistsMinPlayersLevel { get; set; }

    public int DuelistsPlayerGroupsLimit { get; set; }

    public int DuelistsUpdatePeriod { get; set; }

    public int DuelistsLeaderboardPlacesLimit { get; set; }

    public int DuelistsLeaderboardUpdatePeriod { get; set; }

    public int DuelistsLeaderboardUpdateTimeDelta { get; set; }

    public int DuelistsLeaderboardResetPeriod { get; set; }

    public int GlobalLeaderboardPlacesLimit { get; set; }

    public int GlobalLeaderboardUpdatePeriod { get; set; }

    public int GlobalLeaderboardUpdateTimeDelta { get; set; }

    public int GlobalLeaderboardResetPeriod { get; set; }

    public int GladiatorArenaLeaderboardPlacesLimit { get; set; }

    public int GladiatorArenaLeaderboardUpdatePeriod { get; set; }

    public int GladiatorArenaLeaderboardUpdateTimeDelta { get; set; }

    public int GladiatorArenaLeaderboardResetPeriod { get; set; }

    public float GroundLayerMovementTimePeriodSeconds { get; set; }

    public int GroundLayerMovementEnergyCostPerPeriod { get; set; }

    public float StoneWorldLayerMovementTimePeriodSeconds { get; set; }

    public int StoneWorldLayerMovementEnergyCostPerPeriod { get; set; }

    public int LobbySessionTimeoutSecconds { get; set; }

    public int KeepAlivePeriodSeconds { get; set; }

    public bool GpsUseFusedProvider { get; set; }

    public bool ShowFreeEnergyRestorationWindow { get; set; }

    public int CooperativeEventsDataUpdatePeriod { get; set; }

    public int ExorcismGlobalEventIteration { get; set; }

    public int ExorcismGlobalEventGoal { get; set; }

    protected override void Fields(FieldStream f)
    {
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
