/*
 * Families of creatures; one species can belong to several at once.
 */
namespace RuvAzor.Data;

public enum CreatureClassificationType
{
    Dragon = 1,
    Giant = 2,
    Demon = 3,
    Beast = 4,
    Undead = 5,
    Golem = 6,
    Beastmen = 7,
    Insect = 8,
    Dungeon = 9,
}
