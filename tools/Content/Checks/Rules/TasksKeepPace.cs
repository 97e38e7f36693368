using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>What a player buys grows dearer with his level, so quests and contracts must pay more coins in every tier.</summary>
public sealed class TasksKeepPace : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        var tasks = data.Quests.Select(x => ((object)x, x.Rewards)).Concat(data.ContractTemplates.Values.Select(x => ((object)x, x.Rewards)));
        return from task in tasks
               from reward in task.Item2?.ItemsList ?? []
               where reward.Type == RewardType.SoftCurrency && !Grows(reward, data.Settings.TiersData.Tiers)
               select new Fault(task.Item1, "must pay more coins in each tier");
    }

    private static bool Grows(RewardData reward, Tier[] tiers)
    {
        int[] amounts = [.. tiers.Select(x => (reward.TierCounts?.GetRange(x.TierIdType) ?? reward.Count).max)];
        return amounts.Zip(amounts.Skip(1)).All(x => x.First < x.Second);
    }
}
