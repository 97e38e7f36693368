using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.App;

public class EnemyAssaultTests
{
    private const int Patience = 240;

    [Theory]
    [InlineData(Patience - 1, 100, true, false, false)]
    [InlineData(Patience, 100, true, true, false)]
    [InlineData(Patience, 0, true, false, false)]
    [InlineData(Patience, 100, false, false, true)]
    public void Whoever_was_away_for_long_is_challenged(int minutesAway, float probability, bool isEnemyKnown, bool isChallenged, bool isWaiting) => MapGame.Run(map =>
    {
        MakeReady(map, probability);
        EnemyAssaultManager.Data = isEnemyKnown ? Enemy() : null;
        EnemyAssaultController.ProcessPlayerReturn(GameplayTime.UtcTicks - TimeSpan.FromMinutes(minutesAway).Ticks);
        Assert.Equal((isChallenged, isWaiting), (EnemyAssaultController.ShouldShowEnemyAssault, ClientSettings.ShouldProcessEnemyAssault.Value));

        // Data that is dropped starts nothing; an enemy who comes later does.
        EnemyAssaultManager.Data = null;
        Assert.Equal(isChallenged, EnemyAssaultController.ShouldShowEnemyAssault);
        EnemyAssaultManager.Data = Enemy();
        Assert.Equal(isChallenged || isWaiting, EnemyAssaultController.ShouldShowEnemyAssault);
    });

    [Fact]
    public void The_challenge_leads_to_the_enemy() => MapGame.Run(map =>
    {
        MakeReady(map, 100);
        EnemyAssaultManager.Data = Enemy();
        EnemyAssaultController.InitiateRevengeBattle();
        map.Stage.Seconds(1);
        map.Click("btContinue");
        map.Stage.Seconds(1);
        var battle = WindowManager.S.GetTopWindow<OpponentsPreviewWindow>()!.Args<OpponentsPreviewWindow.WindowArgs>()!;
        Assert.Equal((BattleType.EnemyAssault, "Ada", 7), (battle.Battle.BattleType, DataProtection.Decrypt(battle.Battle.EnemyName), battle.Battle.EnemyLevel));
        Assert.Equal(3, battle.Battle.PlayerCreatures!.Length);
        Assert.False(battle.AllowOpponentChanging);
    });

    private static void MakeReady(MapGame map, float probability)
    {
        long[] team = [.. StaticData.S.Creatures.Values.Where(x => x.AvailableToPlayer).Select(x => x.DataId).Take(3)];
        foreach (long species in team)
            map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", $"{species},1", OperationType.Background));
        map.Finish(Client.S.Profile.ApplyTeamByBattleTypeAsync(BattleTeamType.Arena, team));
        map.Stage.Seconds(1);
        ClientProfile.S.Progress.Level = 6;
        StaticData.S.Settings.EnemyAssaultProbability = probability;
        OrvikClient.Data.GlobalSettings.S.Settings.enableRemoteServer = false;
    }

    private static FullDuelistBattleData Enemy() => new()
    {
        BaseBattleData = new DuelistBattleData { Nickname = DataProtection.Encrypt("Ada") },
        Level = 7,
        Team_Data = ProfilePackedDataHelper.Serialize(new[] { new CollectedCreatureInfo { DataRef = StaticData.S.Creatures.Keys.First(), Level = 1 } }),
    };
}
