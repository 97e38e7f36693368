using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>The guardian that an amulet calls.</content>
public sealed partial class BattleBalancer
{
    public BattleDesc GenerateEventBattleDesc(GatheringBattleData data)
    {
        var boss = StaticData.S.Creatures[data.Boss!.DataRef];
        var battle = BattleDesc.OfPlayer(BattleType.Amulet);
        battle.EnemyCreatures = GenerateBattleCreatures(data, out float enemyTeamPower);
        battle.EnemyBattlePower = enemyTeamPower;
        battle.EnemyLevel = data.Boss.Level;
        battle.EnemyName = DataProtection.Encrypt(boss.LocName);
        battle.BossDataId = boss.DataId;
        return battle;
    }

    /// <summary>The guardian stands between its helpers.</summary>
    public BattleCreatureDesc[] GenerateBattleCreatures(GatheringBattleData data, out float enemyTeamPower)
    {
        var team = data.Minions.Select(Describe).ToList();
        team.Insert(Math.Min(1, team.Count), Describe(data.Boss!));
        enemyTeamPower = team.Sum(x => x.CurrentBattlePower);
        return [.. team];
    }

    private static BattleCreatureDesc Describe(GatheringBattleMonsterData monster) =>
        Describe(StaticData.S.Creatures[monster.DataRef], monster.Level);

    /// <summary>Without stars, and as good at everything as its level.</summary>
    private static BattleCreatureDesc Describe(CreatureData species, int level) => species.ToBattleDesc(level, stars: 0, level, level, level);
}
