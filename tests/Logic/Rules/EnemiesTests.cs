using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class EnemiesTests
{
    /// <summary>Of a boss's strength the leader has three sevenths, and each of the others two.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(20)]
    public void Bosses_and_defenders_are_as_strong_as_the_player_s_best_creatures_and_the_game_data_say(int level) => TestServer.Run(server =>
    {
        ServerProfile.S.Collection.Creatures =
        [
            .. StaticData.S.Creatures.Values.Where(x => x.AvailableToPlayer).Take(5).Select(x => new CollectedCreatureInfo
            {
                DataRef = x.DataId, Level = level, Count = 1, CollectionState = CreatureCollectionState.Collected,
            }),
        ];
        server.Rules.GetPlayerCollectionTopCreaturesData(out var best, 3);
        float own = best.Sum(x => x.BattlePower);
        foreach (var boss in StaticData.S.Bosses.Values)
        {
            var info = new MapBossInfo { DataRef = boss.DataId };
            server.Rules.UpdateBossTeam(info);
            float share = (3 + 2 * (boss.EnemyTeam.Length - 1)) / 7f;
            AssertPower(share * (100 + boss.DeltaBattlePowerPercent), info.BossTeamGeneratedData!);
        }

        foreach (var mine in StaticData.S.MineShafts.Values)
        {
            mine.DeltaBattlePowerPercentRange = new Range(30, 30);
            var info = new MapMineShaftInfo { DataRef = mine.DataId, State = MineShaftStates.Protected };
            server.Rules.UpdateMineShaftTeam(info);
            AssertPower(130, info.DefendersTeamGeneratedData!);
        }

        void AssertPower(float percent, GeneratedEnemyData[] team) => Assert.InRange(team.Sum(PowerOf) / own * 100, percent - 4, percent + 4);
    });

    private static int PowerOf(GeneratedEnemyData x) =>
        StaticData.S.Creatures[x.DataRef].GetBattlePower(x.Level, x.Stars, 0, x.AdditionalAbilityLevel, x.UltimateAbilityLevel);
}
