/*
 * Numbers nine creature elements from 1, so a default 0 matches none.
 */
namespace RuvAzor.Data;

public enum CreatureElementalType
{
    Fire = 1,
    Dark = 2,
    Water = 3,
    Light = 4,
    Wind = 5,
    Earth = 6,
    Nature = 7,
    Chaos = 8,
    Time = 9,
}
