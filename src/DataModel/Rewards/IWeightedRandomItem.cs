/*
 * Gives the reward type and the relative weight of an entry in a weighted draw.
 */
namespace RuvAzor.Data;

public interface IWeightedRandomItem
{
    RewardType Type { get; }

    float Weight { get; }
}
