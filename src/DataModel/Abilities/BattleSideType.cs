/*
 * Tells which side an ability picks targets from; Any, 3, has the bits of Ally and Enemy together.
 */
namespace RuvAzor.Data;

public enum BattleSideType
{
    None = 0,
    Ally = 1,
    Enemy = 2,
    Any = 3,
}
