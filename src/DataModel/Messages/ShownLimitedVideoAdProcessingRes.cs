/*
 * Holds two UTC times about limited video ads, both 0 until set.
 */
namespace RuvAzor.Data;

public class ShownLimitedVideoAdProcessingRes
{
    public long AdsLimitsLastVideoAdViewUTC { get; set; }

    public long AdsLimitEndTimeUtc { get; set; }
}
