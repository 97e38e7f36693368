/*
 * Gathers the reward lists that must hold no experience, each paired with the record that owns it,
 * and searches them with GivesExp. A new place that gives rewards without a level check has to be
 * added to this list by hand.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>Some rewards are given without looking for a new level: experience there would raise it only with the next catch.</summary>
public sealed class NoLateLevelUps : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        var silent = data.AdsGifts.SelectMany(x => x.Slots.Select(s => ((object)x, s)))
            .Concat(data.AdsPrizes.Select(x => ((object)x, x.Rewards!)))
            .Concat(data.ContractTemplates.Values.Select(x => ((object)x, x.Rewards!)))
            .Concat(data.Creatures.Values.Select(x => ((object)x, x.RewardsForExchange!)))
            .Concat(data.GatheringEvents.SelectMany(x => x.Stages.Select(s => ((object)x, s.Rewards!))));
        return from found in silent
               where GivesExp(found.Item2)
               select new Fault(found.Item1, "must not give Exp");
    }

    /// <summary>
    /// Follows nested random items to any depth, and ignores probability: even a small chance of
    /// Exp is a fault.
    /// </summary>
    private static bool GivesExp(RewardDataList list) =>
        Array.Exists(list.ItemsList, x => x.Type == RewardType.Exp || (x.RandomItems is { } nested && GivesExp(nested)));
}
