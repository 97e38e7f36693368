/*
 * Says which players a bonus pack addresses; unset means all of them.
 */
namespace RuvAzor.Data;

public enum PlayerAudienceType
{
    All = 0,
    Paying = 1,
    NonPaying = 2,
}
