/*
 * Tells how the game treats a place; an unset value means BossBattle.
 */
namespace RuvAzor.Data;

public enum PointOfInterestLogicalType
{
    BossBattle = 0,
    Chest = 1,
    CreatureCapture = 2,
    ClickableItem = 3,
}
