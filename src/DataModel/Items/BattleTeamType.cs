/*
 * Numbers team kinds, with Unknown as the default 0.
 */
namespace RuvAzor.Data;

public enum BattleTeamType
{
    Unknown = 0,
    Arena = 1,
    ChaosDungeon = 2,
}
