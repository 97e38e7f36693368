/*
 * Numbers the gift slots from 1, so a default value of 0 names none of them.
 */
namespace RuvAzor.Data;

public enum AdsGiftSlotType
{
    Slot1 = 1,
    Slot2 = 2,
    Slot3 = 3,
}
