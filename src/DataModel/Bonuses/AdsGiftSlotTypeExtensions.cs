/*
 * Converts between slots counted from 1 and array indexes counted from 0, so slot 1 is index 0.
 */
namespace RuvAzor.Data;

public static class AdsGiftSlotTypeExtensions
{
    public static int ToArrayIndex(this AdsGiftSlotType slot) => (int)slot - 1;

    public static AdsGiftSlotType FromArrayIndex(int index) => (AdsGiftSlotType)(index + 1);
}
