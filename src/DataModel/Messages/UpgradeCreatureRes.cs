/*
 * Returns a creature that may be null next to rewards that start as a fresh list.
 */
namespace RuvAzor.Data;

public class UpgradeCreatureRes : IServerResponse
{
    public CollectedCreatureInfo? Creature { get; set; }

    public RewardList Rewards { get; set; } = new();
}
