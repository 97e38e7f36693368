/*
 * Numbers arena modes from 0, which makes Arena the default.
 */
namespace RuvAzor.Data;

public enum BattleArenaModeType
{
    Arena = 0,
    GladiatorArena = 1,
    ChaosDungeon = 2,
}
