/*
 * Looks up the items of each map group in the table that belongs to the group's type. Known picks
 * the table and Find applies it, so a new type is checked only once it has an arm there.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>What a map group places must exist in the table of its kind.</summary>
public sealed class GroupsHoldKnownThings : IContentCheck
{
    /// <summary>
    /// A missing list and an empty one give a single fault; otherwise each unknown item gives its
    /// own.
    /// </summary>
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from @group in content.Data.MapGroups.Values
        let known = Known(content.Data, @group.Type)
        where known != null
        from fault in @group.Items is not { IsEmpty: false } items ? ["has no items"]
            : items.Items.Where(x => !known(x.DataRef)).Select(x => $"{@group.Type} {x.DataRef} does not exist")
        select new Fault(@group, fault);

    /// <summary>
    /// Null means that no table is known for the type, and Find then skips the group, even an empty
    /// one.
    /// </summary>
    private static Func<long, bool>? Known(FullClientData data, GroupContentType type) => type switch
    {
        GroupContentType.Creatures => data.Creatures.ContainsKey,
        GroupContentType.Chests => data.Chests.ContainsKey,
        GroupContentType.ClickableItems => data.ClickableItems.ContainsKey,
        GroupContentType.Bosses => data.Bosses.ContainsKey,
        GroupContentType.ContractGivers => data.ContractGivers.ContainsKey,
        GroupContentType.MineShafts => data.MineShafts.ContainsKey,
        _ => null,
    };
}
