/*
 * Treats a null bonus as inactive, since comparing a null counter with 0 gives false.
 */
namespace RuvAzor.Data;

public static class AmuletBonusInfoExtention
{
    public static bool IsBonusActive(this AmuletBonusInfo? info) => info?.ActivityCounter > 0;
}
