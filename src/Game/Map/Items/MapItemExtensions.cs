using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

public static class MapItemExtensions
{
    /// <summary>The group that has put the thing on the map; none when it has gone.</summary>
    public static MapGroupInfo? FindGroup(this MapItemInfo info) =>
        Server.S.Map.GetExistingQuad(info.QuadId)?.Dynamic.Groups.Find(x => x.Id == info.GroupId);

    public static MapGroupData? FindGroupData(this MapItemInfo info) =>
        info.FindGroup() is { } group ? StaticData.S.MapGroups.GetValueOrDefault(group.DataRef) : null;
}
