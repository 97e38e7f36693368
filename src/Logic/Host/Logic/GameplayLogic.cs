using System.Diagnostics.CodeAnalysis;
using RuvAzor.Data;

namespace RuvAzor.Host;

public sealed class GameplayLogic : IGameplayLogic, ILogicConditionCtx
{
    public int PlayerSessionCount => ServerProfile.S.Base.SessionsCount;

    public int PlayerLevel => ServerProfile.S.Progress.Level;

    public long UtcNowTicks => GameplayTime.UtcTicks;

    public GameDataInfo RemoteGameData => StaticData.S.RemoteGameData;

    public Range DetermineCount(IRewardData data) => throw new NotImplementedException();

    public void GenerateRewards(IRewardDataList? dataList, Random rnd, List<RewardInfo> result) => throw new NotImplementedException();

    public void GenerateRewards(IRewardData? data, Random rnd, List<RewardInfo> result) => throw new NotImplementedException();

    public bool IsEventChanged() => throw new NotImplementedException();

    public bool IsEmptyOrAnyEventAvailable(long[]? eventDataRefs) => throw new NotImplementedException();

    public bool IsEventAvailable(long dataRef, bool allowExpiredCoopEvents, bool allowCompletedCoopEvents) => throw new NotImplementedException();

    public bool IsEventAvailable(
        long dataRef, bool allowExpiredCoopEvents, bool allowCompletedCoopEvents, [NotNullWhen(true)] out PlayerEventInfo? info) =>
        throw new NotImplementedException();

    public bool IsAvailableResource(RewardType type) => throw new NotImplementedException();

    public bool IsAvailableResource(RewardType type, out bool isGuaranteed) => throw new NotImplementedException();

    public bool IsAvailableResource(ResourceType type) => throw new NotImplementedException();

    public bool IsAvailableResource(ResourceType type, out bool isGuaranteed) => throw new NotImplementedException();

    public bool IsAvailableResource(ResourceData? data) => throw new NotImplementedException();

    public bool IsAvailableResource(ResourceData? data, out bool isGuaranteed) => throw new NotImplementedException();

    public bool IsAvailableResource(RewardData data) => throw new NotImplementedException();

    public bool IsAvailableResource(RewardData data, out bool isGuaranteed) => throw new NotImplementedException();

    public List<PlayerEventInfo> GetActiveEvents(bool allowExpiredCoopEvents) => throw new NotImplementedException();

    public IEnumerable<RewardData> ByProbability(RewardData[]? data, Random rnd) => throw new NotImplementedException();

    public T? ByWeight<T>(T[]? data, Random rnd)
        where T : class, IWeightedRandomItem => throw new NotImplementedException();
}
