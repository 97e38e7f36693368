/*
 * Numbers eight creature classes from 1, so a default 0 matches none.
 */
namespace RuvAzor.Data;

public enum CreatureType
{
    Tank = 1,
    Fighter = 2,
    Ranger = 3,
    Mage = 4,
    Sorcerer = 5,
    Cleric = 6,
    Poisoner = 7,
    Wizard = 8,
}
