/*
 * Numbers the player's improvements from 1, so a default value of 0 names none of them.
 */
namespace RuvAzor.Data;

[DatabaseArray(8)]
public enum PlayerImprovementType
{
    Damage = 1,
    TimeSec = 2,
    CatchDist = 3,
    ChestDist = 4,
}
