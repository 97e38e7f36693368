using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>What a player buys grows dearer with his level, so quests and contracts must pay more coins in every tier.</summary>
public sealed class TasksKeepPace : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        (object Record, RewardDataList? Rewards)[] tasks =
            [.. data.Quests.Select(x => (x, x.Rewards)), .. data.ContractTemplates.Values.Select(x => (x, x.Rewards))];
        return from task in tasks
               where task.Rewards?.ItemsList.Any(x => x.Type == RewardType.SoftCurrency && !Grows(x, data.Settings.TiersData.Tiers)) == true
               select new Fault(task.Record, "must pay more coins in each tier");
    }

    private static bool Grows(RewardData reward, Tier[] tiers)
    {
        int[] amounts = [.. tiers.Select(x => (reward.TierCounts?.GetRange(x.TierIdType) ?? reward.Count).max)];
        return amounts.Zip(amounts.Skip(1)).All(x => x.First < x.Second);
    }
}
