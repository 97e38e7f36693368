/*
 * Maps a battle kind to its team kind and its arena mode.
 */
namespace RuvAzor.Data;

public static class BattleTypeExtention
{
    /// <summary>
    /// Values 1 to 10 give Arena and 11 gives ChaosDungeon; 0 or 12 gives Unknown.
    /// </summary>
    public static BattleTeamType ToBattleTeamType(this BattleType battleType) => battleType switch
    {
        BattleType.ChaosDungeon => BattleTeamType.ChaosDungeon,
        >= BattleType.Arena and < BattleType.ChaosDungeon => BattleTeamType.Arena,
        _ => BattleTeamType.Unknown,
    };

    /// <summary>
    /// Kinds without a mode of their own, such as Duel, fall back to Arena.
    /// </summary>
    public static BattleArenaModeType ToBattleArenaModeType(this BattleType battleType) => battleType switch
    {
        BattleType.ChaosDungeon => BattleArenaModeType.ChaosDungeon,
        BattleType.GladiatorArena => BattleArenaModeType.GladiatorArena,
        _ => BattleArenaModeType.Arena,
    };
}
