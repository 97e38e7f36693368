using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>The beginning and the end of battles; each kind reports what it knows.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Admits a campaign's battle and takes its price; false when it can't begin.</summary>
    public Task<bool> BeginMissionBattleAsync(CampaignTypes campaignType, MissionDesc mission) => OrNothingAsync(async () =>
    {
        var request = new BeginMissionBattleReq { CampaignType = campaignType, Mission = mission };
        return (await localConnection.BeginMissionBattleAsync(request)).IsStarted;
    });

    public Task<bool> BeginBossBattleAsync(long bossDataRef) => OrNothingAsync(async () =>
        (await localConnection.BeginBossBattleAsync(new BeginBossBattleReq { BossDataRef = bossDataRef })).IsStarted);

    /// <summary>An arena battle.</summary>
    public async Task<BattleCompletedRes> BattleCompletedAsync(bool isWin, int ratingDelta) =>
        await localConnection.BattleCompletedAsync(
            new BattleCompletedReq { IsWin = isWin, BattleType = BattleType.Arena, RatingDelta = ratingDelta });

    /// <param name="isWin">Whether the player has won.</param>
    /// <param name="killedCreaturesList">The player's creatures that fell; they can't fight again in this row of battles.</param>
    public async Task<BattleCompletedRes> GladiatorArenaBattleCompletedAsync(bool isWin, List<long> killedCreaturesList) =>
        await localConnection.BattleCompletedAsync(new BattleCompletedReq
        {
            IsWin = isWin,
            BattleType = BattleType.GladiatorArena,
            GladiatorArenaKilledCreaturesList = killedCreaturesList,
        });

    public async Task<BattleCompletedRes> BattleDuelCompletedAsync(bool isWin, int duelistPointsDelta, MapItemDesc duelistMapItem) =>
        await localConnection.BattleCompletedAsync(new BattleCompletedReq
        {
            IsWin = isWin,
            BattleType = BattleType.Duel,
            DuelistPointsDelta = duelistPointsDelta,
            MapItem = duelistMapItem,
        });

    public async Task<BattleCompletedRes> BattleEnemyAssaultCompletedAsync(bool isWin, int duelistPointsDelta) =>
        await localConnection.BattleCompletedAsync(new BattleCompletedReq
        {
            IsWin = isWin,
            BattleType = BattleType.EnemyAssault,
            DuelistPointsDelta = duelistPointsDelta,
        });

    /// <summary>A battle with a boss called by an amulet; a victory uses the amulet up.</summary>
    public async Task<BattleCompletedRes> BattleAmuletCompletedAsync(bool isWin, long bossDataId)
    {
        var reply = await localConnection.BattleCompletedAsync(
            new BattleCompletedReq { IsWin = isWin, BattleType = BattleType.Amulet, BossDataId = bossDataId });

        // The rewards are the player's already, whatever becomes of the amulet.
        if (reply.IsWin)
            await OrNothingAsync(() => UseConsumableItemAsync(ResourceType.Amulet));
        return reply;
    }

    /// <summary>A campaign's battle.</summary>
    public async Task<BattleCompletedRes> BattleCompletedAsync(bool isWin, CampaignTypes campaignType, MissionDesc mission)
    {
        var reply = await localConnection.BattleCompletedAsync(
            new BattleCompletedReq { IsWin = isWin, BattleType = BattleType.Mission, CampaignType = campaignType, Mission = mission });
        if (reply.IsWin)
            CompleteMission(campaignType, mission);
        return reply;
    }

    /// <summary>A boss met on the map.</summary>
    public async Task<BattleCompletedRes> BossBattleCompletedAsync(bool isWin, long bossBattleDataId, MapItemDesc bossBattleMapItem) =>
        await localConnection.BattleCompletedAsync(new BattleCompletedReq
        {
            IsWin = isWin,
            BattleType = BattleType.BossBattle,
            BossBattleDataId = bossBattleDataId,
            MapItem = bossBattleMapItem,
        });

    public async Task<BattleCompletedRes> MineShaftBattleCompletedAsync(bool isWin, MapItemDesc mineShaftMapItem) =>
        await localConnection.BattleCompletedAsync(
            new BattleCompletedReq { IsWin = isWin, BattleType = BattleType.MineShaftCapture, MapItem = mineShaftMapItem });

    public async Task<BattleCompletedRes> PointOfInterestBossBattleCompletedAsync(
        bool isWin, PointOfInterestType poiType, MapItemDesc poiMapItem) =>
        await localConnection.BattleCompletedAsync(new BattleCompletedReq
        {
            IsWin = isWin,
            BattleType = BattleType.PointOfInterestBossBattle,
            POIType = poiType,
            MapItem = poiMapItem,
        });

    public async Task<BattleCompletedRes> BattleChaosDungeonCompletedAsync(bool isWin) =>
        await localConnection.BattleCompletedAsync(new BattleCompletedReq { IsWin = isWin, BattleType = BattleType.ChaosDungeon });

    /// <summary>The player gave up looking for an opponent.</summary>
    public async Task BattleSearchCancelledAsync(int ratingDelta) =>
        await localConnection.BattleSearchCancelledAsync(new BattleSearchCancelledReq { RatingDelta = ratingDelta });
}
