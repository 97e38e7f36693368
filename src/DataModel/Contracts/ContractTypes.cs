/*
 * The kinds of goal that a contract template can set through its Type.
 */
namespace RuvAzor.Data;

public enum ContractTypes
{
    POIInteraction = 0,
    Exorcism = 1,
    Delivery = 2,
    BattleVictory = 3,
    ChestOpening = 4,
    CreatureCapture = 5,
    DuelVictory = 6,
    CatchingItemUsage = 7,
    MapItemUsage = 8,
}
