/*
 * Checks each consumable item against the resource, pet and creature tables, and against the items
 * before it. The tests are independent, so one item can bring several faults.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A used item is found by its kind and level, and does what its kind's own record says.</summary>
public sealed class ConsumablesAreSound : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        var known = new HashSet<(ConsumableItemType, int)>();
        foreach (var item in data.ConsumableItems.Values)
        {
            if (!data.Resources.ContainsKey(item.Resource))
                yield return new Fault(item, "is no resource");
            // Add returns false for a pair already in the set, so the first item of a pair passes
            // and each later one is reported.
            if (!known.Add((item.Type, item.Level)))
                yield return new Fault(item, "shares kind and level with another item");
            // VIP is the one kind that may go without a record.
            if (item.ItemData == null && item.Type != ConsumableItemType.VIP)
                yield return new Fault(item, $"has no record for its kind {item.Type}");
            if (item.ItemData is PetEggItemData egg && (item.ActiveTimeSec > 0 || !data.Pets.ContainsKey(egg.PetId) || egg.IncubationTotalTimeHours <= 0))
                yield return new Fault(item, "an egg needs a known pet and hours, and no ActiveTimeSec");
            if (item.ItemData is CatchBaitItemData bait && Species(bait).Any(x => !data.Creatures.ContainsKey(x.DataRef)))
                yield return new Fault(item, "calls an unknown species");
        }
    }

    /// <summary>
    /// A missing list counts as empty, so a bait with only one of the two lists is still checked.
    /// </summary>
    private static IEnumerable<RandomItemData> Species(CatchBaitItemData bait) => [.. bait.NormalItems?.Items ?? [], .. bait.MustHaveItems?.Items ?? []];
}
