/*
 * Sets when energy is offered and how many advert videos may restore it. The video limit counts
 * per timeout, so it and VideoAdsTimeoutInSeconds belong together: 3 videos and 3600 seconds mean
 * 3 an hour.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class EnergyRestorationSettings : Record
{
    public int MinOfferPeriodInSeconds { get; set; }

    public int VideoAdsLimitPerTimeout { get; set; }

    public int VideoAdsTimeoutInSeconds { get; set; }

    public int EnergyThreshold { get; set; }

    protected override void Fields(FieldStream f)
    {
        MinOfferPeriodInSeconds = f.Int32(MinOfferPeriodInSeconds);
        VideoAdsLimitPerTimeout = f.Int32(VideoAdsLimitPerTimeout);
        VideoAdsTimeoutInSeconds = f.Int32(VideoAdsTimeoutInSeconds);
        EnergyThreshold = f.Int32(EnergyThreshold);
    }
}
