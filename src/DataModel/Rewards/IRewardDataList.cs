/*
 * Exposes a reward list's entries and whether one of them is drawn by weight.
 */
namespace RuvAzor.Data;

public interface IRewardDataList
{
    RewardData[] ItemsList { get; }

    bool IsEmpty { get; }

    bool WeightedSelect { get; }
}
