/*
 * A creature's part in battle; 0 names no role.
 */
namespace RuvAzor.Data;

public enum BattleRole
{
    Melee = 1,
    Ranged = 2,
    Boss = 3,
    Minion = 4,
}
