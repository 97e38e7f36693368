/*
 * Returns the prize's rewards, a fresh list rather than null by default, with the next prize's UTC
 * time.
 */
namespace RuvAzor.Data;

public class TryGetAdsPrizeRes : IServerResponse
{
    public RewardList Rewards { get; set; } = new();

    public long NextAdsPrizeTimeUTC { get; set; }
}
