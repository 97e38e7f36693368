/*
 * Numbers a creature's three abilities from 1, so the default value 0 names none of them.
 */
namespace RuvAzor.Data;

[DatabaseArray(3)]
public enum CreatureAbilityType
{
    Basic = 1,
    Additional = 2,
    Ultimate = 3,
}
