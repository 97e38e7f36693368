using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Draws rewards and knows which resources and events are there for the player now. Keeps nothing itself.</summary>
public sealed partial class GameplayLogic : IGameplayLogic, ILogicConditionCtx
{
    public int PlayerSessionCount => ServerProfile.S.Base.SessionsCount;

    public int PlayerLevel => ServerProfile.S.Progress.Level;

    public long UtcNowTicks => GameplayTime.UtcTicks;

    public GameDataInfo RemoteGameData => StaticData.S.RemoteGameData;

    public Range DetermineCount(IRewardData data)
    {
        if (data.TierCounts == null)
            return data.SingleCount;
        if (StaticData.S.Settings.TiersData is not { Tiers.Length: > 0 } tiers)
            throw new ArgumentException("Tiers static data is null");
        return data.TierCounts.GetRange(tiers.GetTierId(PlayerLevel)) ?? data.SingleCount;
    }

    public void GenerateRewards(IRewardDataList? dataList, Random rnd, List<RewardInfo> result)
    {
        if (dataList == null || dataList.IsEmpty)
            return;
        if (dataList.WeightedSelect)
        {
            GenerateRewards(ByWeight(dataList.ItemsList, rnd), rnd, result);
            return;
        }

        foreach (var item in ByProbability(dataList.ItemsList, rnd))
            GenerateRewards(item, rnd, result);
    }

    public void GenerateRewards(IRewardData? data, Random rnd, List<RewardInfo> result)
    {
        if (data == null)
            return;
        if (data.Type == RewardType.RandomItems)
        {
            if (!data.HasMultipleItems)
                throw new ArgumentException($"Section 'RandomItems' expected in reward type {data.Type}");
            GenerateRewards(data.RandomItems, rnd, result);
        }
        else if (data.Type == RewardType.Creature)
        {
            Add(ChooseCreature(data, rnd));
        }
        else if (data.Type == RewardType.Chest)
        {
            OpenChests(data, rnd, result);
        }
        else
        {
            Add(0);
        }

        void Add(long dataRef)
        {
            int amount = DetermineCount(data).GetRandom(rnd);
            if (amount > 0)
                result.Add(new RewardInfo { Type = data.Type, DataRef = dataRef, Amount = amount });
        }
    }

    public T? ByWeight<T>(T[]? data, Random rnd)
        where T : class, IWeightedRandomItem
    {
        var available = data?.Where(x => IsAvailableResource(x.Type)).ToArray();
        if (available is not { Length: > 1 })
            return available?.FirstOrDefault();

        int drawn = rnd.Next(data!.Sum(Weight) + 1);
        int sum = 0;
        return Array.Find(available, x => (sum += Weight(x)) >= drawn);

        static int Weight(T item) => (int)MathF.Ceiling(item.Weight * 1000);
    }

    public IEnumerable<RewardData> ByProbability(RewardData[]? data, Random rnd)
    {
        foreach (var item in data ?? [])
        {
            if (!IsAvailableResource(item.Type, out bool isGuaranteed))
                continue;
            isGuaranteed |= item.Type == RewardType.RandomItems
                && item.RandomItems?.ItemsList.Any(x => IsAvailableResource(x, out bool isNestedGuaranteed) && isNestedGuaranteed) == true;
            if (isGuaranteed || rnd.RandomPercent() <= item.Probability)
                yield return item;
        }
    }

    private static ArgumentException DataRefExpected(IRewardData data) =>
        new($"DataRef #{data.DataRef} > 0 required for reward type {data.Type}");

    private long ChooseCreature(IRewardData data, Random rnd)
    {
        long id = data.DataRef;
        if (data.HasMultipleItems)
        {
            var choice = data.RandomItems!;
            id = (choice.WeightedSelect ? ByWeight(choice.ItemsList, rnd) : choice.ItemsList.RandomItem(rnd))?.DataRef ?? 0;
        }

        return id > 0 ? id : throw DataRefExpected(data);
    }

    private void OpenChests(IRewardData data, Random rnd, List<RewardInfo> result)
    {
        int count = DetermineCount(data).GetRandom(rnd);
        if (count < 1)
            return;
        if (data.DataRef <= 0)
            throw DataRefExpected(data);
        if (!StaticData.S.Chests.TryGetValue(data.DataRef, out var chest))
            throw new ArgumentException($"Chest #{data.DataRef} not found for reward type {data.Type}");
        for (int i = 0; i < count; i++)
            GenerateRewards(chest.Rewards, rnd, result);
    }
}
