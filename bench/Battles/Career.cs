using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace Bench.Battles;

/// <summary>A player's battles in the arena, one after the other: whoever wins meets stronger opponents.</summary>
internal static class Career
{
    public const int Battles = 25;

    /// <summary>In which a new player meets kind opponents.</summary>
    public const int FirstBattles = 5;

    /// <param name="thoughtful">How often the player thinks; none for one who never uses an ultimate ability.</param>
    public static BattleOutcome[] Fight(Ring ring, Random luck, int playerLevel, double? thoughtful)
    {
        var balancer = new BattleBalancer();
        var outcomes = new BattleOutcome[Battles];
        int row = 0, won = 0;
        for (int i = 0; i < Battles; i++)
        {
            var battle = new BattleDesc { BattleType = BattleType.Arena, PlayerCreatures = Teams.Draw(luck, playerLevel) };
            balancer.GenerateEnemyTeam(battle, GlobalSettings.S.ArenaBattleParameters, row);
            outcomes[i] = ring.Fight(
                battle.PlayerCreatures, battle.EnemyCreatures!, thoughtful, BattleBalancer.CalculateAIStrategy(i, i == 0 ? 0 : (float)won / i));
            row = outcomes[i].IsWon ? row + 1 : 0;
            won += outcomes[i].IsWon ? 1 : 0;
        }

        return outcomes;
    }
}
