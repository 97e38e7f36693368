/*
 * Starts at 1, so an unset Type makes ConditionsFactory throw.
 */
namespace RuvAzor.Data;

public enum CommandType
{
    And = 1,
    Or = 2,
    IsStoneWorldOpen = 3,
    IsPlayerLevelBetween = 4,
    IsPlayerSessionCountReach = 5,
}
