using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A chance that is left out is 0, and such a reward never comes.</summary>
public sealed class RewardsHaveAChance : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        content.FindAll<RewardDataList>().Where(x => x.Item.PresetRef == 0).SelectMany(x => Find(x.Record, x.Item.ItemsList))
            .Concat(content.Data.Rewards.Values.SelectMany(x => Find(x, x.Rewards)));

    private static IEnumerable<Fault> Find(object record, RewardData[] rewards)
    {
        bool byWeight = rewards is [{ Weight: > 0 }, ..];
        return from reward in rewards
               where byWeight ? reward.Weight <= 0 : reward.Probability is <= 0 or > 100
               select new Fault(record, $"reward '{reward.Type}' needs a {(byWeight ? "Weight" : "Probability from 0 to 100")}");
    }
}
