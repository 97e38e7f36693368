/*
 * Selects which leaderboard properties of ProfileBase its extension methods read or write; Global
 * is 0, the default.
 */
namespace RuvAzor.Data;

public enum LeaderboardTypes
{
    Global = 0,
    Duelists = 1,
    GladiatorArena = 2,
}
