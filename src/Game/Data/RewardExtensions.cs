/*
 * Turns rewards into integer keys, lowest first, and sorts by them; OrderBy is stable, so rewards
 * with equal keys keep their incoming order.
 */
using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>
/// The order in which rewards are shown: chests and the like, surprises, creatures, then resources as they are listed everywhere.
/// </summary>
public static class RewardExtensions
{
    /// <summary>
    /// Resource priorities are array indices from 0 up, so negative keys put these groups ahead of
    /// every resource.
    /// </summary>
    private const int OrderOfCreatures = -1000;
    private const int OrderOfRandomItems = -1001;
    private const int OrderOfOthers = -1002;

    public static int GetSortOrder(this ResourceParameters t) => t.SortPriority;

    /// <summary>
    /// A resource type without parameters gets the largest key and so comes last.
    /// </summary>
    public static int GetSortOrder(this ResourceType t) => GlobalSettings.S.LoadParameters(t)?.SortPriority ?? int.MaxValue;

    /// <summary>
    /// A reward type without parameters gets -1002 and comes first, unlike an unknown resource
    /// type.
    /// </summary>
    public static int GetSortOrder(this RewardType t) =>
        t == RewardType.Creature ? OrderOfCreatures
        : t == RewardType.RandomItems ? OrderOfRandomItems
        : GlobalSettings.S.FindParameters(t)?.SortPriority ?? OrderOfOthers;

    public static int GetSortOrder(this RewardInfo t) => t.Type.GetSortOrder();

    public static int GetSortOrder(this IRewardData t) => t.Type.GetSortOrder();

    public static IEnumerable<RewardInfo> SortedByOrder(this IEnumerable<RewardInfo> rewards) => rewards.OrderBy(GetSortOrder);

    public static IEnumerable<IRewardData> SortedByOrder(this IEnumerable<IRewardData> rewards) => rewards.OrderBy(GetSortOrder);
}
