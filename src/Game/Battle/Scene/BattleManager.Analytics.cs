using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>What is counted of battles.</content>
public sealed partial class BattleManager
{
    private static int Rating => ClientProfile.S.GetResource(ResourceType.Rating);

    private static AnalyticsParam PlayerLevel => new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level);

    private static AnalyticsParam GladiatorBattle => new(MetricaKeys.tournamentArenaBattleNo, Profile.GetSequentialGladiatorArenaVictories());

    private static AnalyticsParam[] DescribePowers(BattleDesc desc) =>
    [
        new(MetricaKeys.playerLevel, desc.PlayerLevel), new(MetricaKeys.playerTeamPower, desc.PlayerBattlePower),
        new(MetricaKeys.enemyLevel, desc.EnemyLevel), new(MetricaKeys.enemyTeamPower, desc.EnemyBattlePower),
    ];

    private static void TrackResult(BattleDesc desc, bool isWin, BattleCompletedRes reply)
    {
        switch (desc.BattleType)
        {
            case BattleType.Arena:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.arenaWinBattle : MetricaKeys.arenaLostBattle, new AnalyticsParam(MetricaKeys.rating, Rating));
                if (reply.NumArenaBattles is 5 or 10)
                    AnalyticsController.TrackEvent(reply.NumArenaBattles == 5 ? MetricaKeys.arena5Battles : MetricaKeys.arena10Battles, PlayerLevel);
                break;
            case BattleType.Mission:
                AnalyticsController.TrackEvent(
                    new MetricaKey(MetricaKeys.adventuresMissionResult, $"{desc.CampaignType}", isWin ? MetricaKeys.completion : MetricaKeys.failure),
                    new(MetricaKeys.campaignId, desc.Mission!.Value.CampaignRef), new(MetricaKeys.missionId, desc.Mission.Value.MissionRef));
                break;
            case BattleType.Amulet:
                AnalyticsController.TrackEvent(
                    MetricaKeys.eventBossBattle, new(MetricaKeys.bossId, desc.BossDataId),
                    new(MetricaKeys.battleResult, isWin ? MetricaKeys.resultWin : MetricaKeys.resultLose), new(MetricaKeys.playerLevel, desc.PlayerLevel));
                break;
            case BattleType.Duel:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.duelistWinBattle : MetricaKeys.duelistLostBattle);
                break;
            case BattleType.BossBattle:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.bossWinBattle : MetricaKeys.bossLostBattle);
                break;
            case BattleType.PointOfInterestBossBattle when desc.POIType is { } type && StaticData.S.GetPOIData(type, true) is { } place:
                AnalyticsController.TrackEvent(MetricaKeys.poiResult, new(MetricaKeys.type, place.LogicalType), new(MetricaKeys.result, isWin));
                break;
            case BattleType.GladiatorArena:
                AnalyticsController.TrackEvent(
                    isWin ? MetricaKeys.tournamentArenaWinBattle : MetricaKeys.tournamentArenaLostBattle, GladiatorBattle,
                    new(MetricaKeys.rating, ClientProfile.S.GetResource(ResourceType.GladiatorPoints)));
                break;
            case BattleType.EnemyAssault:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.enemyAssaultWinBattle : MetricaKeys.enemyAssaultLostBattle);
                break;
            case BattleType.MineShaftCapture:
                AnalyticsController.TrackEvent(isWin ? MetricaKeys.mineShaftCaptureWinBattle : MetricaKeys.mineShaftCaptureLostBattle);
                break;
            case BattleType.ChaosDungeon:
                AnalyticsController.TrackEvent(
                    isWin ? MetricaKeys.chaoticArenaWinBattle : MetricaKeys.chaoticArenaLostBattle,
                    new(MetricaKeys.battleModePresetId, ClientProfile.S.Arena.ChaosDungeonModeId), new(MetricaKeys.rating, Rating));
                break;
        }

        AnalyticsController.TrackEvent(isWin ? MetricaKeys.battleIsWon : MetricaKeys.battleIsLost, DescribePowers(desc));
    }

    private void ReportStart()
    {
        switch (Desc!.BattleType)
        {
            case BattleType.Arena:
                AnalyticsController.TrackEvent(MetricaKeys.searchForBattle, PlayerLevel);
                break;
            case BattleType.Duel:
                AnalyticsController.TrackEvent(MetricaKeys.duelistBattleStart);
                break;
            case BattleType.BossBattle:
                AnalyticsController.TrackEvent(MetricaKeys.bossBattleStart);
                break;
            case BattleType.GladiatorArena:
                AnalyticsController.TrackEvent(MetricaKeys.tournamentArenaStartBattle, GladiatorBattle);
                break;
            case BattleType.EnemyAssault:
                EnemyAssaultController.Reset();
                AnalyticsController.TrackEvent(MetricaKeys.enemyAssaultBattleStart);
                break;
            case BattleType.MineShaftCapture:
                AnalyticsController.TrackEvent(MetricaKeys.mineShaftCaptureBattleStart);
                break;
        }
    }
}
