using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>The rules only know creatures, chests, nested lists and resources; anything else gives nothing.</summary>
public sealed class RewardsCanBeGiven : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        foreach (var (record, reward) in content.FindAll<RewardData>())
        {
            if (Problem(data, reward) is { } problem)
                yield return new Fault(record, $"reward '{reward.Type}' {problem}");
        }

        foreach (var (record, reward) in content.FindAll<RewardInfo>())
        {
            if (Problem(data, reward.Type, reward.DataRef) is { } problem)
                yield return new Fault(record, $"reward '{reward.Type}' {problem}");
            if (reward.Amount < 1)
                yield return new Fault(record, $"reward '{reward.Type}' has no amount");
        }
    }

    private static string? Problem(FullClientData data, RewardData reward)
    {
        if (reward.Type == RewardType.RandomItems)
            return reward.HasMultipleItems ? null : "has no items to choose from";
        if (reward.Count.max < 1)
            return "has no amount";
        if (reward.Type != RewardType.Creature || !reward.HasMultipleItems)
            return Problem(data, reward.Type, reward.DataRef);
        return Array.TrueForAll(reward.RandomItems!.ItemsList, x => x.Type == RewardType.Creature && x.DataRef > 0) ? null : "must name the species to choose from";
    }

    private static string? Problem(FullClientData data, RewardType type, long dataRef) =>
        type == RewardType.Creature ? data.Creatures.ContainsKey(dataRef) ? null : $"names the unknown species {dataRef}"
        : type == RewardType.Chest ? data.Chests.ContainsKey(dataRef) ? null : $"names the unknown chest {dataRef}"
        : type == new RewardType(nameof(ResourceType.MagicCrystals)) ? "is taken away again whenever a profile is loaded"
        : data.Resources.ContainsKey(new ResourceType(type.name)) ? null : "is no resource";
}
