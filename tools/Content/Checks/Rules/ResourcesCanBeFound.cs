using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A resource that nothing gives would stay at 0 for ever.</summary>
public sealed class ResourcesCanBeFound : IContentCheck
{
    // Counted by the rules themselves, not given as rewards.
    private static readonly ResourceType[] Counted = [ResourceType.Rating, ResourceType.DuelistPoints, ResourceType.GladiatorPoints];

    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var given = content.FindAll<RewardData>().Select(x => x.Item.Type)
            .Concat(content.FindAll<RewardInfo>().Select(x => x.Item.Type))
            .Select(x => x.name).ToHashSet();
        given.UnionWith(content.Data.Pets.Values.Select(x => x.PetType.name));
        return from resource in content.Data.Resources.Values
               where !Counted.Contains(resource.Type) && !given.Contains(resource.Type.name)
               select new Fault(resource, "is given by nothing");
    }
}
