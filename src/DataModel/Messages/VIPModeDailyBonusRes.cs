/*
 * Hands over the daily bonus, a fresh list by default, with the next bonus's UTC time.
 */
namespace RuvAzor.Data;

public class VIPModeDailyBonusRes
{
    public RewardList Reward { get; set; } = new();

    public long VIPModeNextBonusUTC { get; set; }
}
