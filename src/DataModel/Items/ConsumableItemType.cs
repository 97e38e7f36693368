/*
 * Selects which particular data ConsumableItemData.CalculateValues puts into ItemData; kinds
 * without a case there, such as Pet, keep the ItemData they have.
 */
namespace RuvAzor.Data;

public enum ConsumableItemType
{
    None = 0,
    Compass = 1,
    CatchBait = 2,
    Teleport = 3,
    TreasureMap = 4,
    GoldenPickaxe = 5,
    MagicWand = 6,
    MagicGlove = 7,
    Amulet = 8,
    VideoAdsAmulet = 9,
    CatchIncreasedTime = 10,
    CatchIncreasedRewards = 11,
    PetEgg = 12,
    Pet = 13,
    GuaranteedEventResourcesDrop = 14,
    VIP = 15,
}
