using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>The first steps end with a level-up right after the second guided catch; without it they would stand still.</summary>
public sealed class FirstStepsRaiseALevel : IContentCheck
{
    private const int GuidedCatches = 2;

    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        int least = content.Data.Creatures.Values.Where(x => x is { Rarity: CreatureRarityType.Common, AvailableToPlayer: true })
            .Min(x => CertainExp(x.RewardsForCrawl) + CertainExp(x.RewardsForLevelUp));
        if (least * GuidedCatches < content.Data.PlayerLevels[1].NeedExp)
            yield return new Fault(content.Data.PlayerLevels[1], $"{GuidedCatches} new common species bring only {least * GuidedCatches} Exp");
    }

    private static int CertainExp(RewardDataList? rewards) =>
        rewards?.ItemsList.Where(x => x.Type == RewardType.Exp && x.Probability >= 100).Sum(x => x.Count.min) ?? 0;
}
