/*
 * Brings rewards written as text and those of the leaderboards into one form, then checks amounts
 * and resource names together.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>News, notices and leaderboards pay in resources that the game knows.</summary>
public sealed class RemoteRewardsExist : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var remote = content.RemoteData;
        // An empty text means no reward and is left out here. Leaderboard rows have no such
        // filter, so a row with an empty list reaches the count below and is reported.
        var prizes = remote.GameUpdates.Select(x => ((object)x, x.Rewards)).Concat(remote.UpdateNotices.Select(x => ((object)x, x.Rewards)))
            .Where(x => x.Rewards.Length > 0).Select(x => (x.Item1, RewardText.Parse(x.Rewards)))
            .Concat(new[] { remote.GladiatorArenaRewards, remote.DuelistsLeaderboardRewards, remote.GlobalLeaderboardRewards }
                .SelectMany(x => x).Select(x => ((object)x, x.RewardsList.ConvertAll(r => r.ToReward()))));
        return from prize in prizes
               where prize.Item2.Count == 0 || prize.Item2.Exists(x => x.Amount < 1 || !content.Data.Resources.ContainsKey(new ResourceType(x.Type.name)))
               select new Fault(prize.Item1, "pays nothing, or an unknown resource");
    }
}
