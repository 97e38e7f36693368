/*
 * Pairs a flag with a gift that may be null, so test the gift before reading its slots.
 */
namespace RuvAzor.Data;

public class TryGenerateAdsGiftsRes : IServerResponse
{
    public bool IsGenerated { get; set; }

    public AdsGiftInfo? AdsGift { get; set; }
}
