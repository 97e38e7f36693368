/*
 * Returns a creature, which may be null, with a reward list that starts empty.
 */
namespace RuvAzor.Data;

public class AddCollectedCreatureRes : IServerResponse
{
    public CollectedCreatureInfo? Creature { get; set; }

    public List<RewardInfo> Rewards { get; set; } = [];
}
