/*
 * Reports collectable species that no creature group on the map lists.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A species that lives nowhere could never be collected.</summary>
public sealed class EverySpeciesCanBeCaught : IContentCheck
{
    /// <summary>
    /// Species closed to the player or kept out of the collection are excused. A group without
    /// Items counts as not holding the species.
    /// </summary>
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from creature in content.Data.Creatures.Values
        where creature is { AvailableToPlayer: true, CannotAddToCollection: false }
            && !content.Data.MapGroups.Values.Any(x => x.Type == GroupContentType.Creatures && x.Items?.ContainsData(creature.DataId) == true)
        select new Fault(creature, "lives in no map group");
}
