using System.Diagnostics.CodeAnalysis;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The formulas for rewards, availability and events that rules and client share.</summary>
public interface IGameplayLogic
{
    /// <summary>How much of a reward a player of this level may get.</summary>
    Range DetermineCount(IRewardData data);

    /// <summary>Draws from the list and adds what comes out to <paramref name="result"/>.</summary>
    void GenerateRewards(IRewardDataList? dataList, Random rnd, List<RewardInfo> result);

    void GenerateRewards(IRewardData? data, Random rnd, List<RewardInfo> result);

    /// <summary>Whether the player's events no longer match those that run.</summary>
    bool IsEventChanged();

    bool IsEmptyOrAnyEventAvailable(long[]? eventDataRefs);

    bool IsEventAvailable(long dataRef, bool allowExpiredCoopEvents = false, bool allowCompletedCoopEvents = true);

    bool IsEventAvailable(
        long dataRef, bool allowExpiredCoopEvents, bool allowCompletedCoopEvents, [NotNullWhen(true)] out PlayerEventInfo? info);

    /// <summary>Whether the reward can be found now; what is no resource always can.</summary>
    bool IsAvailableResource(RewardType type);

    /// <inheritdoc cref="IsAvailableResource(RewardType)"/>
    bool IsAvailableResource(RewardType type, out bool isGuaranteed);

    bool IsAvailableResource(ResourceType type);

    bool IsAvailableResource(ResourceType type, out bool isGuaranteed);

    bool IsAvailableResource(ResourceData? data);

    /// <param name="data">The resource.</param>
    /// <param name="isGuaranteed">An item in effect lets it drop every time.</param>
    bool IsAvailableResource(ResourceData? data, out bool isGuaranteed);

    bool IsAvailableResource(RewardData data);

    bool IsAvailableResource(RewardData data, out bool isGuaranteed);

    /// <summary>The player's records of all events that are available.</summary>
    List<PlayerEventInfo> GetActiveEvents(bool allowExpiredCoopEvents);

    /// <summary>Each item that its own probability lets through.</summary>
    IEnumerable<RewardData> ByProbability(RewardData[]? data, Random rnd);

    /// <summary>One item by weight. What cannot be found now keeps its share, which then brings nothing.</summary>
    T? ByWeight<T>(T[]? data, Random rnd)
        where T : class, IWeightedRandomItem;
}
