/*
 * Numbers battle kinds from 1; ToBattleTeamType compares them as a range, so order matters.
 */
namespace RuvAzor.Data;

public enum BattleType
{
    Arena = 1,
    Mission = 2,
    Debug = 3,
    Amulet = 4,
    Duel = 5,
    BossBattle = 6,
    PointOfInterestBossBattle = 7,
    GladiatorArena = 8,
    EnemyAssault = 9,
    MineShaftCapture = 10,
    ChaosDungeon = 11,
}
