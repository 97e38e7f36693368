using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>A quest hands out its first reward, so that one must be certain.</summary>
public sealed class QuestsPay : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from quest in content.Data.Quests
        where quest.Rewards?.ItemsList is not [{ Probability: 100 }, ..] || quest.QuestData.Count.min < 1
        select new Fault(quest, "needs a count and a first reward with probability 100");
}
