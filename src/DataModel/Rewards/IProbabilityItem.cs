/*
 * Gives the reward type and the chance of an entry that is rolled on its own.
 */
namespace RuvAzor.Data;

public interface IProbabilityItem
{
    RewardType Type { get; }

    /// <summary>In percent.</summary>
    float Probability { get; }
}
