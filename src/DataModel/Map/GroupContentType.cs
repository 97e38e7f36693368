/*
 * Selects what kind of thing a map group places; 0 is no member.
 */
namespace RuvAzor.Data;

public enum GroupContentType
{
    Creatures = 1,
    Chests = 2,
    Duelists = 3,
    ClickableItems = 4,
    Bosses = 5,
    ContractGivers = 6,
    MineShafts = 7,
}
